import { Alert } from '@core/DesignSystem/Alert/Alert'

type Question = { title: string; body?: string; isSecret?: boolean; onSubmit: (text: string) => void }

export const askForText = ({ title, body, isSecret, onSubmit }: Question) =>
  Alert.prompt({
    title,
    body,
    input: { isSecret },
    submit: { title: 'Submit', onPress: text => onSubmit(text ?? '') },
  })
