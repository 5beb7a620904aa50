import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { IS_WEB } from '@core/Platform/Flags'
import type { StackScreenProps } from '@react-navigation/stack'
import { AccountScreen } from '../Common/AccountScreen'
import { openPrivacyPolicy, openTermsOfUse } from '../Common/openLegalPages'
import { HAS_SINGLE_SIGN_IN } from '../Common/SingleSignInButtons'
import { useSocialSignIn } from '../Common/useSocialSignIn'
import { SignUpEmail } from './SignUpEmail'

export default function SignUpScreen({
  navigation,
  route,
}: StackScreenProps<HomeNavigatorParams, 'SignUpEmail'>) {
  const returnTo = route.params?.returnTo
  const { signInWithApple, signInWithGoogle } = useSocialSignIn(returnTo)
  return (
    <AccountScreen>
      <SignUpEmail
        onAccountCreated={() => navigation.replace('UpdateName', { returnTo })}
        onRequestSignIn={() => navigation.navigate('LogIn', { returnTo })}
        {...(IS_WEB &&
          HAS_SINGLE_SIGN_IN && {
            onContinueWithApple: signInWithApple,
            onContinueWithGoogle: signInWithGoogle,
          })}
        {...(IS_WEB && {
          onTermsOfServicePress: openTermsOfUse,
          onPrivacyPolicyPress: openPrivacyPolicy,
        })}
      />
    </AccountScreen>
  )
}
