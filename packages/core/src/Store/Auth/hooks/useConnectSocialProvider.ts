import { SocialAccountProvider } from '@core/Models/User'
import { IS_WEB } from '@core/Platform/Flags'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { connectSocialProviderAction } from '../AuthActions'
import { startGoogleLogin } from '../startGoogleLogin'

/** Links an outside sign-in to the account. `onStart` lets the caller show that provider as busy. */
export function useConnectSocialProvider() {
  const dispatch = useAppDispatch()

  const connectSocialProvider = async (
    provider: SocialAccountProvider,
    onStart: () => void,
    onComplete: (error?: Error) => void,
  ) => {
    onStart()
    const isOnPage = provider === SocialAccountProvider.Google && IS_WEB
    const login = isOnPage ? await startGoogleLogin() : undefined
    if (login && !('data' in login)) return onComplete('error' in login ? login.error : undefined)
    const extra = login ? { webAuthIdToken: login.data } : {}
    dispatch(connectSocialProviderAction({ provider, extra, onComplete }))
  }
  return { connectSocialProvider }
}
