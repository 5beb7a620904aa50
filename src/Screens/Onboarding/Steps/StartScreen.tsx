import { DebugTapArea } from '@app/App/Navigation/DebugTapArea'
import { useDebugOverlay } from '@app/App/Navigation/useDebugOverlay'
import { OnboardingV4StartView } from '@core/Components/OnboardingV4/Start/OnboardingV4StartView'
import { useOnboardingV4Navigation } from '../useOnboardingV4Navigation'

const showDebugOverlay = () => useDebugOverlay.getState().setIsVisible(true)

export function StartScreen() {
  const { navigate } = useOnboardingV4Navigation()
  return (
    <DebugTapArea onOpen={showDebugOverlay}>
      <OnboardingV4StartView onRequestGetStarted={() => navigate('OnboardingV4Intro2')} />
    </DebugTapArea>
  )
}
