import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { PASSWORD_MIN_LENGTH } from '@core/Store/Auth/credentialValidators'
import { useUpdatePassword } from '@core/Store/Auth/hooks/useUpdatePassword'
import { useRef, useState } from 'react'
import { type TextInput as Field, View } from 'react-native'
import { createFormStyles } from '../Common/createFormStyles'
import { onSubmitFocus } from '../Common/onSubmitFocus'
import { TextInputPasswordProps } from '../Common/textInputOptions'

/** Sets a new password for the signed-in user. */
export function UpdatePasswordView({ onSuccess }: { onSuccess: () => void }) {
  const [password, setPassword] = useState('')
  const [passwordConfirmation, setPasswordConfirmation] = useState('')
  const confirmationField = useRef<Field>(null)
  const { updatePassword, isUpdatingPassword } = useUpdatePassword()
  const styles = useStyles(createFormStyles)
  const isFilledIn = password !== '' && passwordConfirmation !== ''
  const save = () => {
    if (isFilledIn && !isUpdatingPassword) updatePassword(password, passwordConfirmation, onSuccess)
  }

  return (
    <View style={styles.container}>
      <View style={styles.fields}>
        <TextInput
          {...TextInputPasswordProps(true)}
          autoFocus
          testID="password"
          title={CoreI18n.t('NewPassword_password_placeholder', { minLength: PASSWORD_MIN_LENGTH })}
          value={password}
          onChangeText={setPassword}
          submitBehavior="submit"
          onSubmitEditing={onSubmitFocus(confirmationField)}
        />
        <TextInput
          {...TextInputPasswordProps(true)}
          testID="password_confirmation"
          textInputRef={confirmationField}
          title={CoreI18n.t('NewPassword_confirm_placeholder')}
          value={passwordConfirmation}
          onChangeText={setPasswordConfirmation}
          submitBehavior="submit"
          onSubmitEditing={save}
        />
      </View>
      <Button
        title={CoreI18n.t('AccountSettings_updatePassword')}
        accessibilityLabel="web_new_password_screen_confirm_button"
        isDisabled={!isFilledIn}
        isLoading={isUpdatingPassword}
        onPress={save}
      />
    </View>
  )
}
