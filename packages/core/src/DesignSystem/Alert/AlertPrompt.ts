import { Alert } from './Alert'

/** Like `Alert.prompt`, with plain arguments instead of a request. */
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
