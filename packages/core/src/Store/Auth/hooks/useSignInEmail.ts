import { Alert } from '@core/DesignSystem/Alert/Alert'
import { useCallback, useState } from 'react'
import { Keyboard } from 'react-native'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { signInEmailAction } from '../AuthActions'

type SignIn = { email: string; password: string; onSignIn?: () => void }

export function useSignInEmail() {
  const dispatch = useAppDispatch()
  const [isSigningInEmail, setIsSigningInEmail] = useState(false)

  const signInEmail = useCallback(
    ({ email, password, onSignIn }: SignIn) => {
      Keyboard.dismiss()
      setIsSigningInEmail(true)
      const onComplete = (error?: Error) => {
        setIsSigningInEmail(false)
        if (error) Alert.showError(error)
        else onSignIn?.()
      }
      dispatch(signInEmailAction({ email, password, onComplete }))
    },
    [dispatch],
  )
  return { signInEmail, isSigningInEmail }
}
