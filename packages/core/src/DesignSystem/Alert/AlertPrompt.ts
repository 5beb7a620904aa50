import { Alert } from './Alert'

/** Asks for a text, with the signature that the debug tools expect. */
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
