import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { IS_WEB } from '@core/Platform/Flags'
import {
  continueWithAppleAction,
  continueWithGoogleAction,
  type ProviderSignInOutcome,
} from '@core/Store/Auth/AuthActions'
import { startGoogleLogin } from '@core/Store/Auth/startGoogleLogin'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useFinishEntry } from './useFinishEntry'

/** Signs in with Apple or Google. Newcomers are asked for their name before the entry is finished. */
export function useSocialSignIn(returnTo?: string) {
  const finishEntry = useFinishEntry(returnTo)
  const dispatch = useAppDispatch()
  const navigation = useHomeNavigation()

  const handleOutcome = (outcome: ProviderSignInOutcome) => {
    if ('error' in outcome) Alert.showError(outcome.error)
    if (!('data' in outcome)) return
    if (outcome.data.isNewUser) navigation.navigate('UpdateName', { returnTo })
    else finishEntry()
  }

  return {
    handleOutcome,
    signInWithApple: () => dispatch(continueWithAppleAction({ onComplete: handleOutcome })),
    async signInWithGoogle() {
      const login = IS_WEB ? await startGoogleLogin() : undefined
      if (login && !('data' in login)) return handleOutcome(login)
      dispatch(continueWithGoogleAction({ webAuthIdToken: login?.data, onComplete: handleOutcome }))
    },
  }
}
