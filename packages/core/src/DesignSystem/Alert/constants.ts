import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import animation from './Dog.generated.json'

/** Milliseconds, for each way. */
export const DURATION = 200

/** Alerts rise from so far below their place, and sink there. */
export const DISTANCE = 150
const BELOW = { opacity: 0, transform: [{ translateY: DISTANCE }] }
const IN_PLACE = { opacity: 1, transform: [{ translateY: 0 }] }
export const ALERT_MOTION = createMotionStyles({
  rising: {
    animationName: { from: BELOW, to: IN_PLACE },
    animationDuration: DURATION,
    animationTimingFunction: 'ease-out',
  },
  sinking: {
    animationName: { from: IN_PLACE, to: BELOW },
    animationDuration: DURATION,
    animationTimingFunction: 'ease-out',
    animationFillMode: 'forwards',
  },
})

export const ANIMATION_WIDTH = 258
export const ANIMATION_HEIGHT = 159
/** Its layers "accent" take the accent of the theme. */
export const DOG_ANIMATION = animation
