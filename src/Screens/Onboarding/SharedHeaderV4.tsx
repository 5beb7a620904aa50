import { OnboardingV4Header } from '@core/Components/OnboardingV4/OnboardingV4Header'
import { getV4FlowProgress } from './getV4FlowProgress'
import { OnboardingV4NavigatorScreen, type OnboardingV4Route } from './OnboardingV4NavigatorScreen'

type Props = { route: OnboardingV4Route; onRequestBack: () => void }

/** One header for all steps, which stands still while they slide beneath it. */
export function SharedHeaderV4({ route, onRequestBack }: Props) {
  if (route === OnboardingV4NavigatorScreen.Start) return null
  return (
    <OnboardingV4Header
      progress={route === OnboardingV4NavigatorScreen.Intro2 ? undefined : getV4FlowProgress(route)}
      onRequestBack={onRequestBack}
    />
  )
}
