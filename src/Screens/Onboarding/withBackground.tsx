import type { BackgroundTheme } from '@core/Components/OnboardingV4/Background/backgroundThemes'
import { OnboardingV4Background } from '@core/Components/OnboardingV4/Background/OnboardingV4Background'
import type { ComponentType } from 'react'

/** Gives a step its own background, which slides with it. */
export function withBackground(Step: ComponentType, theme: BackgroundTheme, { hidePattern = false } = {}) {
  return function StepWithBackground() {
    return (
      <OnboardingV4Background theme={theme} hidePattern={hidePattern}>
        <Step />
      </OnboardingV4Background>
    )
  }
}
