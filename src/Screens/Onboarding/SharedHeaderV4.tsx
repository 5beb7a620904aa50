import { OnboardingV4Header } from '@core/Components/OnboardingV4/OnboardingV4Header'
import { getV4FlowProgress } from './getV4FlowProgress'
import { OnboardingV4NavigatorScreen, type OnboardingV4Route } from './OnboardingV4NavigatorScreen'

type Props = { route: OnboardingV4Route; onRequestBack: () => void }

const { Start, Intro2 } = OnboardingV4NavigatorScreen

/** A shared header, which stays in place while the steps slide below it. */
export const SharedHeaderV4 = ({ route, onRequestBack }: Props) => (
  <OnboardingV4Header
    isVisible={route !== Start}
    progress={route === Start || route === Intro2 ? undefined : getV4FlowProgress(route)}
    onRequestBack={onRequestBack}
  />
)
