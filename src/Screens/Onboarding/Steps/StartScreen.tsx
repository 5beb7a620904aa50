import { OnboardingV4StartView } from '@core/Components/OnboardingV4/Start/OnboardingV4StartView'
import { setOnboardingCompleteAction } from '@core/Store/Onboarding/OnboardingActions'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'

export function StartScreen() {
  const dispatch = useAppDispatch()
  return <OnboardingV4StartView onRequestGetStarted={() => dispatch(setOnboardingCompleteAction())} />
}
