import { useOnboardingV4Store } from '@core/Components/OnboardingV4/Answers/useOnboardingV4Store'
import { OnboardingV4PurposeView } from '@core/Components/OnboardingV4/OnboardingV4PurposeView'
import { V4Purpose, V4Subject } from '@core/Models/Onboarding'
import { useOnboardingV4Navigation } from '../useOnboardingV4Navigation'

export function PurposeScreen() {
  const { navigate } = useOnboardingV4Navigation()
  const goOn = (purpose: V4Purpose) => {
    if (purpose !== V4Purpose.languageProficiency) return navigate('OnboardingV4Subject')
    useOnboardingV4Store.getState().setSubject(V4Subject.languages)
    navigate('OnboardingV4DetailSubject')
  }
  return <OnboardingV4PurposeView onRequestNextStep={goOn} />
}
