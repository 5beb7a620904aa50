import { DebugEntry } from '@app/App/Navigation/DebugTools'
import { NavigationBarLargeHeader } from '@core/Components/Common/NavigationBar/NavigationBarLargeHeader'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { EmailIcon } from '@core/DesignSystem/Icons/Brands/Brands'
import { MailIcon, ProfileIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { AgreementView } from '../Common/AgreementView'
import { createFormStyles } from '../Common/createFormStyles'
import { HAS_SINGLE_SIGN_IN, SingleSignInButtons } from '../Common/SingleSignInButtons'
import { SignIn } from '../LogIn/SignIn'
import { WelcomeArt } from './WelcomeArt'

type Props = ComponentProps<typeof SingleSignInButtons> & {
  onContinueWithEmail?: () => void
  /** Undefined if the user cannot enter as a guest. */
  onContinueAsGuest?: () => void
  onTermsOfServicePress?: () => void
  onPrivacyPolicyPress?: () => void
  /** The e-mail form, shown in browsers. */
  signInForm?: ComponentProps<typeof SignIn>
}

/** Secondary beside Apple and Google, primary without them. */
const EMAIL_BUTTON_LOOK = HAS_SINGLE_SIGN_IN
  ? ({ type: 'secondary', icon: EmailIcon } as const)
  : { icon: MailIcon }

export function GetStarted(props: Props) {
  const { isLoading, onContinueWithEmail, onContinueAsGuest, signInForm } = props
  const styles = useStyles(createFormStyles)
  // The answer takes the user into the app, away from what they would type in the form or behind its links.
  const blocking: object = { inert: isLoading }
  const or = <Text style={styles.or}>{CoreI18n.t('Common_or')}</Text>

  return (
    <View style={styles.container}>
      {IS_WEB && <WelcomeArt />}
      <NavigationBarLargeHeader
        title={CoreI18n.t(IS_WEB ? 'LogIn_signIn_title' : 'GetStarted_title')}
        subtitle={IS_WEB ? undefined : CoreI18n.t('GetStarted_subtitle')}
        titleStyle={styles.title}
      />
      <View style={styles.actions}>
        {!IS_WEB && <WelcomeArt />}
        {HAS_SINGLE_SIGN_IN && (
          <SingleSignInButtons
            isLoading={isLoading}
            onContinueWithApple={props.onContinueWithApple}
            onContinueWithGoogle={props.onContinueWithGoogle}
          />
        )}
        {!IS_WEB && (
          <Button
            {...EMAIL_BUTTON_LOOK}
            title={CoreI18n.t('GetStarted_emailButton_title')}
            accessibilityLabel="get_started_screen_continue_with_email_button"
            isLoading={isLoading}
            onPress={onContinueWithEmail}
          />
        )}
        {signInForm && HAS_SINGLE_SIGN_IN && or}
        {signInForm && (
          <View {...blocking}>
            <SignIn {...signInForm} />
          </View>
        )}
        {onContinueAsGuest && or}
        {onContinueAsGuest && (
          <Button
            size="small"
            type="outlined"
            icon={ProfileIcon}
            title={CoreI18n.t('GetStarted_guestButton_title')}
            accessibilityLabel="get_started_screen_continue_as_guest_button"
            isLoading={isLoading}
            onPress={onContinueAsGuest}
          />
        )}
        <DebugEntry place="getStarted" />
      </View>
      <AgreementView
        onTermsOfServicePress={props.onTermsOfServicePress}
        onPrivacyPolicyPress={props.onPrivacyPolicyPress}
      />
    </View>
  )
}
