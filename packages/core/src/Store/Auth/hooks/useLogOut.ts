import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useState } from 'react'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { useAppSelector } from '../../Utils/useAppSelector'
import { logOutAction } from '../AuthActions'
import { selectUserProvider } from '../AuthSelectors'

export function useLogOut() {
  const dispatch = useAppDispatch()
  const provider = useAppSelector(selectUserProvider)
  const [isLoggingOut, setIsLoggingOut] = useState(false)

  const logOut = (onLoggedOut?: () => void) => {
    setIsLoggingOut(true)
    const onComplete = () => {
      setIsLoggingOut(false)
      AppAnalytics.getInstance().logEvent('user_logged_out', { option: provider })
      onLoggedOut?.()
    }
    dispatch(logOutAction({ onComplete }))
  }
  return { logOut, isLoggingOut }
}
