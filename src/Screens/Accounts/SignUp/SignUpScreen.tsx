import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { IS_WEB } from '@core/Platform/Flags'
import type { AppState } from '@core/Store/AppState'
import { selectUser } from '@core/Store/Auth/AuthSelectors'
import type { StackScreenProps } from '@react-navigation/stack'
import { useStore } from 'react-redux'
import { AccountScreen } from '../Common/AccountScreen'
import { getUserNamePlaceholderForEmailAccount } from '../Common/getUserNamePlaceholderForEmailAccount'
import { openPrivacyPolicy, openTermsOfUse } from '../Common/openLegalPages'
import { HAS_SINGLE_SIGN_IN } from '../Common/SingleSignInButtons'
import { useFinishEntry } from '../Common/useFinishEntry'
import { useSocialSignIn } from '../Common/useSocialSignIn'
import { SignUpEmail } from './SignUpEmail'

export default function SignUpScreen({
  navigation,
  route,
}: StackScreenProps<HomeNavigatorParams, 'SignUpEmail'>) {
  const returnTo = route.params?.returnTo
  const { signInWithApple, signInWithGoogle } = useSocialSignIn(returnTo)
  const finishEntry = useFinishEntry(returnTo)
  const store = useStore<AppState>()
  // With the address and password of an existing account the user is signed in to it, and already has a name.
  const goOn = () => {
    if (getUserNamePlaceholderForEmailAccount(selectUser(store.getState()) ?? {})) finishEntry()
    else navigation.replace('UpdateName', { returnTo })
  }
  return (
    <AccountScreen>
      <SignUpEmail
        onAccountCreated={goOn}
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
