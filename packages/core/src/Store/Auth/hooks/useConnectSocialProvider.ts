import { SocialAccountProvider } from '@core/Models/User'
import { IS_WEB } from '@core/Platform/Flags'
import { useCallback, useRef } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { connectSocialProviderAction } from '../AuthActions'
import { useGoogleLogin } from './useGoogleLogin'

type OnComplete = (error?: Error) => void

/** Links a provider to the account. `onStart` lets the caller show it as loading. */
export function useConnectSocialProvider() {
  const dispatch = useAppDispatch()
  const onWebLoginComplete = useRef<OnComplete | undefined>(undefined)

  const startGoogleLogin = useGoogleLogin(
    useCallback(
      result => {
        const onComplete = onWebLoginComplete.current
        if (!onComplete) throw new Error('The web sign-in ended before it was started')
        if ('cancelled' in result) return onComplete()
        if ('error' in result) return onComplete(result.error)
        const extra = { webAuthIdToken: result.data }
        dispatch(connectSocialProviderAction({ provider: SocialAccountProvider.Google, extra, onComplete }))
      },
      [dispatch],
    ),
  )

  const connectSocialProvider = useCallback(
    (provider: SocialAccountProvider, onStart: () => void, onComplete: OnComplete) => {
      onStart()
      if (provider === SocialAccountProvider.Google && IS_WEB) {
        onWebLoginComplete.current = onComplete
        startGoogleLogin()
      } else {
        dispatch(connectSocialProviderAction({ provider, extra: {}, onComplete }))
      }
    },
    [dispatch, startGoogleLogin],
  )
  return { connectSocialProvider }
}
