import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useState } from 'react'
import { AnswersOutbox } from '../../Learning/AnswersOutbox'
import { useAppDispatch } from '../../Utils/useAppDispatch'
import { useAppSelector } from '../../Utils/useAppSelector'
import { logOutAction } from '../AuthActions'
import { selectUserProvider } from '../AuthSelectors'

const LONGEST_WAIT_FOR_ANSWERS = 3000

/** Grades that the service does not have yet would go with everything else that the device holds of the user. */
async function sendLastAnswers() {
  const timeout = new Promise(resolve => setTimeout(resolve, LONGEST_WAIT_FOR_ANSWERS))
  await Promise.race([AnswersOutbox.send(), timeout])
}

export function useLogOut() {
  const dispatch = useAppDispatch()
  const provider = useAppSelector(selectUserProvider)
  const [isLoggingOut, setIsLoggingOut] = useState(false)

  const logOut = async (onLoggedOut?: () => void) => {
    setIsLoggingOut(true)
    await sendLastAnswers()
    const onComplete = () => {
      setIsLoggingOut(false)
      AppAnalytics.getInstance().logEvent('user_logged_out', { option: provider })
      onLoggedOut?.()
    }
    dispatch(logOutAction({ onComplete }))
  }
  return { logOut, isLoggingOut }
}
