import { NavigationBarLargeHeader } from '@core/Components/Common/NavigationBar/NavigationBarLargeHeader'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useState } from 'react'
import { View } from 'react-native'
import { createFormStyles } from '../Common/createFormStyles'
import { TextInputEmailProps } from '../Common/textInputOptions'

type Props = {
  initialEmail: string
  isLoading: boolean
  onRequestResetPassword: (email: string) => void
}

export function ResetPasswordView({ initialEmail, isLoading, onRequestResetPassword }: Props) {
  const [email, setEmail] = useState(initialEmail)
  const styles = useStyles(createFormStyles)
  const request = () => {
    if (!isLoading) onRequestResetPassword(email)
  }

  return (
    <View style={styles.container}>
      <View style={styles.fields}>
        <NavigationBarLargeHeader
          title={CoreI18n.t('LogIn_reset_password_title')}
          subtitle={CoreI18n.t('LogIn_reset_password_subtitle')}
          titleStyle={styles.title}
          subtitleStyle={styles.title}
        />
        <TextInput
          {...TextInputEmailProps}
          autoFocus
          title={CoreI18n.t('LogIn_email_placeholder')}
          value={email}
          onChangeText={setEmail}
          onSubmitEditing={request}
        />
      </View>
      <Button
        title={CoreI18n.t('LogIn_send_reset_link')}
        accessibilityLabel="reset_password_screen_reset_password_button"
        isDisabled={!email}
        isLoading={isLoading}
        onPress={request}
      />
    </View>
  )
}
