import { sendObFinishedAnalytics } from '@core/Components/OnboardingV4/Answers/sendObFinishedAnalytics'
import { useOnboardingV4Store } from '@core/Components/OnboardingV4/Answers/useOnboardingV4Store'
import { setOnboardingCompleteAction } from '@core/Store/Onboarding/OnboardingActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useRef } from 'react'

/** Ends the onboarding. The root navigator then opens the app. */
export function useFinishOnboarding() {
  const dispatch = useAppDispatch()
  const isFinished = useRef(false)
  return (notificationsStatus: 'granted' | 'denied') => {
    // The buttons stay visible until the app opens.
    if (isFinished.current) return
    isFinished.current = true
    useOnboardingV4Store.getState().setNotificationsStatus(notificationsStatus)
    sendObFinishedAnalytics()
    dispatch(setOnboardingCompleteAction())
  }
}
