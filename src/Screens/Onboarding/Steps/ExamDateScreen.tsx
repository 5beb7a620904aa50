import { OnboardingV4ExamDateView } from '@core/Components/OnboardingV4/ExamDate/OnboardingV4ExamDateView'
import { useOnboardingV4Navigation } from '../useOnboardingV4Navigation'

export function ExamDateScreen() {
  const { navigate } = useOnboardingV4Navigation()
  return <OnboardingV4ExamDateView onRequestNextStep={() => navigate('OnboardingV4Diff2')} />
}
