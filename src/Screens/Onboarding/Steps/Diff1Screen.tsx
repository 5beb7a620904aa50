import { OnboardingV4Diff1View } from '@core/Components/OnboardingV4/Diff1/OnboardingV4Diff1View'
import { useDeferredRender } from '../useDeferredRender'
import { useOnboardingV4Navigation } from '../useOnboardingV4Navigation'

export function Diff1Screen() {
  const { navigate } = useOnboardingV4Navigation()
  return (
    <OnboardingV4Diff1View
      isReady={useDeferredRender()}
      onRequestNextStep={() => navigate('OnboardingV4ExamDate')}
    />
  )
}
