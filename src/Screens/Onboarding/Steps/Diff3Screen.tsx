import { usePreloadHome } from '@app/App/Navigation/usePreloadHome'
import { OnboardingV4Diff3View } from '@core/Components/OnboardingV4/Diff3/OnboardingV4Diff3View'
import { useOnboardingV4Navigation } from '../useOnboardingV4Navigation'

export function Diff3Screen() {
  const { navigate } = useOnboardingV4Navigation()
  // Here is most to read, so nothing has to wait for it.
  usePreloadHome()
  return <OnboardingV4Diff3View onRequestNextStep={() => navigate('OnboardingV4Completion')} />
}
