import { sendObFinishedAnalytics } from '@core/Components/OnboardingV4/Answers/sendObFinishedAnalytics'
import { useOnboardingV4Store } from '@core/Components/OnboardingV4/Answers/useOnboardingV4Store'
import { setOnboardingCompleteAction } from '@core/Store/Onboarding/OnboardingActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useRef } from 'react'

/** The end of the onboarding. The root navigator opens the app when it has been noted. */
export function useFinishOnboarding() {
  const dispatch = useAppDispatch()
  const isFinished = useRef(false)
  return (notificationsStatus: 'granted' | 'denied') => {
    // The buttons stay for as long as the app needs to open.
    if (isFinished.current) return
    isFinished.current = true
    useOnboardingV4Store.getState().setNotificationsStatus(notificationsStatus)
    sendObFinishedAnalytics()
    dispatch(setOnboardingCompleteAction())
  }
}
