import { OnboardingV4DetailSubjectView } from '@core/Components/OnboardingV4/OnboardingV4DetailSubjectView'
import { useOnboardingV4Navigation } from '../useOnboardingV4Navigation'

export function DetailSubjectScreen() {
  const { navigate } = useOnboardingV4Navigation()
  return <OnboardingV4DetailSubjectView onRequestNextStep={() => navigate('OnboardingV4Loading')} />
}
