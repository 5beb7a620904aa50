import { NavigationBarLargeHeader } from '@core/Components/Common/NavigationBar/NavigationBarLargeHeader'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { Text } from '@core/DesignSystem/Text/Text'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { signUpEmailAction } from '@core/Store/Auth/AuthActions'
import { useRequest } from '@core/Store/Utils/useRequest'
import { PASSWORD_MIN_LENGTH } from '@rules/limits'
import { useRef, useState } from 'react'
import { type TextInput as Field, Keyboard, View } from 'react-native'
import { AgreementView } from '../Common/AgreementView'
import { createFormStyles } from '../Common/createFormStyles'
import { NewPasswordFields, NO_PASSWORD } from '../Common/NewPasswordFields'
import { onSubmitFocus } from '../Common/onSubmitFocus'
import { SingleSignInButtons } from '../Common/SingleSignInButtons'
import { TextInputEmailProps } from '../Common/textInputOptions'

type Props = {
  onAccountCreated?: () => void
  onRequestSignIn?: () => void
  onTermsOfServicePress?: () => void
  onPrivacyPolicyPress?: () => void
  /** Shows the other sign-in methods above the form. */
  onContinueWithApple?: () => void
  onContinueWithGoogle?: () => void
}

export function SignUpEmail(props: Props) {
  const [email, setEmail] = useState('')
  const [passwords, setPasswords] = useState(NO_PASSWORD)
  const passwordField = useRef<Field>(null)
  const [signUp, isLoading] = useRequest(signUpEmailAction)
  const styles = useStyles(createFormStyles)
  const submit = () => {
    if (isLoading) return
    if (!IS_WEB) Keyboard.dismiss()
    signUp({ email, ...passwords }, { onSuccess: props.onAccountCreated })
  }

  return (
    <View style={styles.container}>
      <View style={styles.fields}>
        <NavigationBarLargeHeader title={CoreI18n.t('LogIn_signUp_emailTitle')} titleStyle={styles.title} />
        {props.onContinueWithApple && (
          <>
            <SingleSignInButtons
              onContinueWithApple={props.onContinueWithApple}
              onContinueWithGoogle={props.onContinueWithGoogle}
            />
            <Text style={styles.or}>{CoreI18n.t('Common_or')}</Text>
          </>
        )}
        <TextInput
          {...TextInputEmailProps}
          autoFocus={IS_WEB}
          title={CoreI18n.t('LogIn_email_placeholder')}
          value={email}
          onChangeText={setEmail}
          submitBehavior="submit"
          onSubmitEditing={onSubmitFocus(passwordField)}
        />
        <NewPasswordFields
          value={passwords}
          onChange={setPasswords}
          onSubmit={submit}
          passwordRef={passwordField}
          titles={{
            password: CoreI18n.t('SignUp_password_placeholder', { minLength: PASSWORD_MIN_LENGTH }),
            confirmation: CoreI18n.t('LogIn_confirmPassword_placeholder'),
          }}
        />
      </View>
      <View style={styles.actions}>
        <Button
          title={CoreI18n.t('Common_Continue')}
          accessibilityLabel="sign_up_screen_sign_up_button"
          isDisabled={!email || !passwords.password || !passwords.passwordConfirmation}
          isLoadingWeb={isLoading}
          onPress={submit}
        />
        <Text style={styles.info}>
          {CoreI18n.t('LogIn_signUp_info_1')}
          <Text webHighlightable style={styles.link} onPress={props.onRequestSignIn}>
            {CoreI18n.t('LogIn_signUp_info_2')}
          </Text>
        </Text>
        {IS_WEB && props.onTermsOfServicePress && (
          <AgreementView
            onTermsOfServicePress={props.onTermsOfServicePress}
            onPrivacyPolicyPress={props.onPrivacyPolicyPress}
          />
        )}
      </View>
    </View>
  )
}
