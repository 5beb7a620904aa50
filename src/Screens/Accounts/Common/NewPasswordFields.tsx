import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import { type RefObject, useRef } from 'react'
import type { TextInput as Field } from 'react-native'
import { onSubmitFocus } from './onSubmitFocus'
import { TextInputPasswordProps } from './textInputOptions'

export const NO_PASSWORD = { password: '', passwordConfirmation: '' }

type Props = {
  value: typeof NO_PASSWORD
  /** Takes a change of the latest value, since password managers fill in both fields at once. */
  onChange: (change: (value: typeof NO_PASSWORD) => typeof NO_PASSWORD) => void
  onSubmit: () => void
  titles: { password: string; confirmation: string }
  passwordRef?: RefObject<Field | null>
  autoFocus?: boolean
}

/** Two fields, since a mistake in a hidden text would lock the user out. */
export function NewPasswordFields({ value, onChange, onSubmit, titles, passwordRef, autoFocus }: Props) {
  const confirmationRef = useRef<Field>(null)
  return (
    <>
      <TextInput
        {...TextInputPasswordProps(true)}
        testID="password"
        autoFocus={autoFocus}
        textInputRef={passwordRef}
        title={titles.password}
        value={value.password}
        onChangeText={password => onChange(latest => ({ ...latest, password }))}
        submitBehavior="submit"
        onSubmitEditing={onSubmitFocus(confirmationRef)}
      />
      <TextInput
        {...TextInputPasswordProps(true)}
        testID="password_confirmation"
        textInputRef={confirmationRef}
        title={titles.confirmation}
        value={value.passwordConfirmation}
        onChangeText={passwordConfirmation => onChange(latest => ({ ...latest, passwordConfirmation }))}
        returnKeyType="done"
        submitBehavior="submit"
        onSubmitEditing={onSubmit}
      />
    </>
  )
}
