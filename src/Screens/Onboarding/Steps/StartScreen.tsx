import { DebugTapArea } from '@app/App/Navigation/DebugTools'
import { OnboardingV4StartView } from '@core/Components/OnboardingV4/Start/OnboardingV4StartView'
import { useOnboardingV4Navigation } from '../useOnboardingV4Navigation'

export function StartScreen() {
  const { navigate } = useOnboardingV4Navigation()
  return (
    <DebugTapArea to="overlay" style={{ flex: 1 }}>
      <OnboardingV4StartView onRequestGetStarted={() => navigate('OnboardingV4Intro2')} />
    </DebugTapArea>
  )
}
