import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { IS_WEB } from '@core/Platform/Flags'
import type { StackScreenProps } from '@react-navigation/stack'
import { AccountScreen } from '../Common/AccountScreen'
import { openPrivacyPolicy, openTermsOfUse } from '../Common/openLegalPages'
import { HAS_SINGLE_SIGN_IN } from '../Common/SingleSignInButtons'
import { useFinishEntry } from '../Common/useFinishEntry'
import { useSocialSignIn } from '../Common/useSocialSignIn'
import { SignUpEmail } from './SignUpEmail'

export default function SignUpScreen({
  navigation,
  route,
}: StackScreenProps<HomeNavigatorParams, 'SignUpEmail'>) {
  const finishEntry = useFinishEntry(route.params?.onComplete)
  const { signInWithApple, signInWithGoogle } = useSocialSignIn(finishEntry)
  return (
    <AccountScreen>
      <SignUpEmail
        onAccountCreated={() => navigation.replace('UpdateName', { onComplete: finishEntry })}
        onRequestSignIn={() => navigation.navigate('LogIn', { onComplete: finishEntry })}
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
