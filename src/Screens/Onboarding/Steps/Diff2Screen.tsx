import { OnboardingV4Diff2View } from '@core/Components/OnboardingV4/Diff2/OnboardingV4Diff2View'
import { useDeferredRender } from '../useDeferredRender'
import { useOnboardingV4Navigation } from '../useOnboardingV4Navigation'

export function Diff2Screen() {
  const { navigate } = useOnboardingV4Navigation()
  return (
    <OnboardingV4Diff2View
      isReady={useDeferredRender()}
      onRequestNextStep={() => navigate('OnboardingV4Diff3')}
    />
  )
}
