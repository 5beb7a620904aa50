import { NavigationBarLargeHeader } from '@core/Components/Common/NavigationBar/NavigationBarLargeHeader'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { LinkButton } from '@core/DesignSystem/Buttons/LinkButton/LinkButton'
import { Text } from '@core/DesignSystem/Text/Text'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { useSignInEmail } from '@core/Store/Auth/hooks/useSignInEmail'
import { useRef, useState } from 'react'
import { type TextInput as Field, View } from 'react-native'
import { createFormStyles } from '../Common/createFormStyles'
import { onSubmitFocus } from '../Common/onSubmitFocus'
import { TextInputEmailProps, TextInputPasswordProps } from '../Common/textInputOptions'

type Props = {
  onSignIn?: () => void
  onRequestSignUp: () => void
  onRequestResetPassword: (email: string) => void
}

export function SignIn({ onSignIn, onRequestSignUp, onRequestResetPassword }: Props) {
  const [email, setEmail] = useState('')
  const [password, setPassword] = useState('')
  const passwordField = useRef<Field>(null)
  const { signInEmail, isSigningInEmail } = useSignInEmail()
  const styles = useStyles(createFormStyles)
  const signIn = () => {
    if (!isSigningInEmail) signInEmail({ email, password, onSignIn })
  }

  return (
    <View style={styles.container}>
      <View style={styles.fields}>
        {!IS_WEB && (
          <NavigationBarLargeHeader
            title={CoreI18n.t('LogIn_signIn_title')}
            subtitle={CoreI18n.t('LogIn_signIn_subtitle')}
          />
        )}
        <TextInput
          {...TextInputEmailProps}
          autoFocus
          title={CoreI18n.t('LogIn_email_placeholder')}
          value={email}
          onChangeText={setEmail}
          submitBehavior="submit"
          onSubmitEditing={onSubmitFocus(passwordField)}
        />
        <TextInput
          {...TextInputPasswordProps(false)}
          textInputRef={passwordField}
          title={CoreI18n.t('LogIn_password_placeholder')}
          value={password}
          onChangeText={setPassword}
          returnKeyType="done"
          onSubmitEditing={signIn}
        />
        <LinkButton
          title={CoreI18n.t('LogIn_reset_password_link_title')}
          accessibilityLabel="sign_in_reset_password_button"
          onPress={() => onRequestResetPassword(email)}
        />
      </View>
      <View style={styles.actions}>
        <Button
          title={CoreI18n.t('LogIn_signIn_signInButtonTitle')}
          accessibilityLabel="sign_in_screen_sign_in_button"
          isDisabled={!email || !password}
          isLoadingWeb={isSigningInEmail}
          onPress={signIn}
        />
        <Text style={styles.info}>
          {CoreI18n.t('LogIn_signIn_info_1')}
          <Text webHighlightable style={styles.link} onPress={onRequestSignUp}>
            {CoreI18n.t('LogIn_signUp_emailTitle')}
          </Text>
        </Text>
      </View>
    </View>
  )
}
