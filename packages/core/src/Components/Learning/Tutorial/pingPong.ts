import { Spacing } from '@core/DesignSystem/Tokens/Spacing'

/** Milliseconds for both directions. */
const ANIMATION_DURATION_DIRECTIONAL = 2000
const ANIMATION_DURATION_OPACITY = 2000
const DISTANCE_DIRECTIONAL = Spacing.Four

const getPingPong = (period: number) =>
  ({
    animationDuration: period / 2,
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
  }) as const

export const FADING = {
  ...getPingPong(ANIMATION_DURATION_OPACITY),
  animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
} as const

export const SINKING = {
  ...getPingPong(ANIMATION_DURATION_DIRECTIONAL),
  animationName: {
    from: { transform: [{ translateY: 0 }] },
    to: { transform: [{ translateY: DISTANCE_DIRECTIONAL }] },
  },
} as const
