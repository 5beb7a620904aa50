import type { BackgroundTheme } from '@core/Components/OnboardingV4/Background/backgroundThemes'
import { OnboardingV4Background } from '@core/Components/OnboardingV4/Background/OnboardingV4Background'
import type { ComponentType } from 'react'

/** Each step brings its own background and takes it along when it slides. */
export function withBackground<Props extends object>(
  Step: ComponentType<Props>,
  theme: BackgroundTheme,
  { hidePattern = false } = {},
): ComponentType<Props> {
  return function StepWithBackground(props: Props) {
    return (
      <OnboardingV4Background theme={theme} hidePattern={hidePattern}>
        <Step {...props} />
      </OnboardingV4Background>
    )
  }
}
