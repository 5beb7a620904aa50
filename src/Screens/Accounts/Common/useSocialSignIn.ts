import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { IS_WEB } from '@core/Platform/Flags'
import {
  continueWithAppleAction,
  continueWithGoogleAction,
  type ProviderSignInOutcome,
} from '@core/Store/Auth/AuthActions'
import { useGoogleLogin } from '@core/Store/Auth/hooks/useGoogleLogin'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useCallback } from 'react'
import { useFinishEntry } from './useFinishEntry'

/** Signs in with Apple or Google. New users are then asked for their name. */
export function useSocialSignIn(returnTo?: string) {
  const finishEntry = useFinishEntry(returnTo)
  const dispatch = useAppDispatch()
  const navigation = useHomeNavigation()

  const handleOutcome = useCallback(
    (outcome: ProviderSignInOutcome) => {
      if ('error' in outcome) Alert.showError(outcome.error)
      if (!('data' in outcome)) return
      if (outcome.data.isNewUser) navigation.navigate('UpdateName', { returnTo })
      else finishEntry()
    },
    [navigation, finishEntry, returnTo],
  )

  const startWebLogin = useGoogleLogin(
    useCallback(
      result => {
        if (!('data' in result)) return handleOutcome(result)
        dispatch(continueWithGoogleAction({ webAuthIdToken: result.data, onComplete: handleOutcome }))
      },
      [dispatch, handleOutcome],
    ),
  )

  return {
    handleOutcome,
    signInWithApple: () => dispatch(continueWithAppleAction({ onComplete: handleOutcome })),
    signInWithGoogle: () => {
      if (IS_WEB) startWebLogin()
      else dispatch(continueWithGoogleAction({ onComplete: handleOutcome }))
    },
  }
}
