import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import type { ViewStyle } from 'react-native'
import animation from './Dog.generated.json'

/** No other alert takes its place. */
export const MAINTENANCE_ALERT = 'maintenance'
export const SERVER_MESSAGE_ALERT = 'serverMessage'

/** Milliseconds, for each way. */
export const DURATION = 200

const IN_PLACE = { opacity: 1, transform: [{ translateY: 0 }] }

const createMotion = (away: Pick<ViewStyle, 'opacity' | 'transform'>) =>
  createMotionStyles({
    rising: {
      animationName: { from: away, to: IN_PLACE },
      animationDuration: DURATION,
      animationTimingFunction: 'ease-out',
    },
    sinking: {
      animationName: { from: IN_PLACE, to: away },
      animationDuration: DURATION,
      animationTimingFunction: 'ease-out',
      animationFillMode: 'forwards',
    },
  })

/** Alerts rise from so far below their place, and sink there. */
export const DISTANCE = 150
export const ALERT_MOTION = createMotion({ opacity: 0, transform: [{ translateY: DISTANCE }] })
/** For those who asked for less motion. */
export const ALERT_FADE = createMotion({ ...IN_PLACE, opacity: 0 })

export const ANIMATION_WIDTH = 258
export const ANIMATION_HEIGHT = 159
/** Its layers "accent" take the accent of the theme. */
export const DOG_ANIMATION = animation
