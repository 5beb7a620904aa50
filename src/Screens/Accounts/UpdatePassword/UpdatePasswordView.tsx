import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useUpdatePassword } from '@core/Store/Auth/hooks/useUpdatePassword'
import { PASSWORD_MIN_LENGTH } from '@rules/limits'
import { useState } from 'react'
import { View } from 'react-native'
import { createFormStyles } from '../Common/createFormStyles'
import { NewPasswordFields, NO_PASSWORD } from '../Common/NewPasswordFields'

/** Sets a new password for the signed-in user. */
export function UpdatePasswordView({ onSuccess }: { onSuccess: () => void }) {
  const [passwords, setPasswords] = useState(NO_PASSWORD)
  const { password, passwordConfirmation } = passwords
  const { updatePassword, isUpdatingPassword } = useUpdatePassword()
  const styles = useStyles(createFormStyles)
  const isFilledIn = password !== '' && passwordConfirmation !== ''
  const save = () => {
    if (isFilledIn && !isUpdatingPassword) updatePassword(password, passwordConfirmation, onSuccess)
  }

  return (
    <View style={styles.container}>
      <View style={styles.fields}>
        <NewPasswordFields
          autoFocus
          value={passwords}
          onChange={setPasswords}
          onSubmit={save}
          titles={{
            password: CoreI18n.t('NewPassword_password_placeholder', { minLength: PASSWORD_MIN_LENGTH }),
            confirmation: CoreI18n.t('NewPassword_confirm_placeholder'),
          }}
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
