import { Alert } from './Alert'

/** Asks for one text, in the form that the debug tools call for. */
export function AlertPrompt(
  title: string,
  message: string,
  submitTitle: string,
  onSubmit: (text: string) => void,
  defaultValue = '',
) {
  Alert.prompt({
    title,
    body: message,
    input: { defaultValue },
    submit: { title: submitTitle, onPress: (text = '') => onSubmit(text) },
  })
}
