import type { ViewStyle } from 'react-native'

/** The animation of a part, as used in its style. Times are in milliseconds. */
export type Motion = {
  animationName: Record<string, Pick<ViewStyle, 'transform' | 'opacity'>>
  animationDuration: number
  animationDelay?: number
  animationTimingFunction?: 'ease-in-out' | 'ease-out'
  animationIterationCount?: 'infinite'
  animationDirection?: 'alternate'
  animationFillMode?: 'both'
}

const forever = (duration: number): Omit<Motion, 'animationName'> => ({
  animationDuration: duration,
  animationTimingFunction: 'ease-in-out',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
})

/** Swings by some degrees to each side. The duration is for one direction. */
export const sway = (degrees: number, duration: number): Motion => ({
  ...forever(duration),
  animationName: {
    from: { transform: [{ rotate: `${-degrees}deg` }] },
    to: { transform: [{ rotate: `${degrees}deg` }] },
  },
})

/** Moves up and down by some points. */
export const float = (points: number, duration: number): Motion => ({
  ...forever(duration),
  animationName: {
    from: { transform: [{ translateY: 0 }] },
    to: { transform: [{ translateY: -points }] },
  },
})

export const drift = (points: number, duration: number): Motion => ({
  ...forever(duration),
  animationName: {
    from: { transform: [{ translateX: -points }] },
    to: { transform: [{ translateX: points }] },
  },
})

/** Grows wider as it gets lower, and back. */
export const breathe = (duration: number): Motion => ({
  ...forever(duration),
  animationName: {
    from: { transform: [{ scaleX: 1 }, { scaleY: 1 }] },
    to: { transform: [{ scaleX: 1.025 }, { scaleY: 0.975 }] },
  },
})

export const blink: Motion = {
  animationName: {
    '0%': { transform: [{ scaleY: 1 }] },
    '94%': { transform: [{ scaleY: 1 }] },
    '97%': { transform: [{ scaleY: 0.1 }] },
    '100%': { transform: [{ scaleY: 1 }] },
  },
  animationDuration: 3600,
  animationIterationCount: 'infinite',
}

/** Grows from nothing to a little beyond its size and back, once. */
export const popIn = (delay: number): Motion => ({
  animationName: {
    '0%': { transform: [{ scale: 0 }] },
    '70%': { transform: [{ scale: 1.12 }] },
    '100%': { transform: [{ scale: 1 }] },
  },
  animationDuration: 420,
  animationDelay: delay,
  animationTimingFunction: 'ease-out',
  animationFillMode: 'both',
})
