import { OnboardingV4Intro2View } from '@core/Components/OnboardingV4/Intro2/OnboardingV4Intro2View'
import { useOnboardingV4Navigation } from '../useOnboardingV4Navigation'

export function Intro2Screen() {
  const { navigate } = useOnboardingV4Navigation()
  return <OnboardingV4Intro2View onRequestNextStep={() => navigate('OnboardingV4Purpose')} />
}
