import { sendObFinishedAnalytics } from '@core/Components/OnboardingV4/Answers/sendObFinishedAnalytics'
import { useOnboardingV4Store } from '@core/Components/OnboardingV4/Answers/useOnboardingV4Store'
import { setOnboardingCompleteAction } from '@core/Store/Onboarding/OnboardingActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'

/** The end of the onboarding. The root navigator opens the app when it has been noted. */
export function useFinishOnboarding() {
  const dispatch = useAppDispatch()
  return (notificationsStatus: 'granted' | 'denied') => {
    useOnboardingV4Store.getState().setNotificationsStatus(notificationsStatus)
    sendObFinishedAnalytics()
    dispatch(setOnboardingCompleteAction())
  }
}
