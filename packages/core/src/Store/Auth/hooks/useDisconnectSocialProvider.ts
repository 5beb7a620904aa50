import type { SocialAccountProvider } from '@core/Models/User'
import { useCallback } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { disconnectSocialProviderAction } from '../AuthActions'

export function useDisconnectSocialProvider() {
  const dispatch = useAppDispatch()
  const disconnectSocialProvider = useCallback(
    (provider: SocialAccountProvider, onComplete: (error?: Error) => void) => {
      dispatch(disconnectSocialProviderAction({ provider, onComplete }))
    },
    [dispatch],
  )
  return { disconnectSocialProvider }
}
