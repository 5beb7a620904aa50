import { Alert } from '@core/DesignSystem/Alert/Alert'
import { IS_WEB } from '@core/Platform/Flags'
import { useCallback, useState } from 'react'
import { Keyboard } from 'react-native'
import { useStore } from 'react-redux'
import type { AppState } from '../../AppState'
import { whenUnblocked } from '../../Loading/whenUnblocked'
import { signInEmailAction } from '../AuthActions'

type SignIn = { email: string; password: string; onSignIn?: () => void }

export function useSignInEmail() {
  const store = useStore<AppState>()
  const [isSigningInEmail, setIsSigningInEmail] = useState(false)

  const signInEmail = useCallback(
    ({ email, password, onSignIn }: SignIn) => {
      if (!IS_WEB) Keyboard.dismiss()
      setIsSigningInEmail(true)
      const onComplete = (error?: Error) => {
        setIsSigningInEmail(false)
        if (error) Alert.showError(error)
        else onSignIn?.()
      }
      // Waits for a running sign-out, which would cancel the sign-in.
      whenUnblocked(store, () => store.dispatch(signInEmailAction({ email, password, onComplete })))
    },
    [store],
  )
  return { signInEmail, isSigningInEmail }
}
