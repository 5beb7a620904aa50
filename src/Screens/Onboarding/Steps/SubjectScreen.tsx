import { OnboardingV4SubjectView } from '@core/Components/OnboardingV4/OnboardingV4SubjectView'
import { useOnboardingV4Navigation } from '../useOnboardingV4Navigation'

export function SubjectScreen() {
  const { navigate } = useOnboardingV4Navigation()
  return (
    <OnboardingV4SubjectView
      onRequestNextStep={() => navigate('OnboardingV4DetailSubject')}
      onRequestNextStepForOthers={() => navigate('OnboardingV4Loading')}
    />
  )
}
