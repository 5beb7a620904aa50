import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import type { ViewStyle } from 'react-native'
import type { ModalAnimation } from './constants'

type Step = Pick<ViewStyle, 'opacity' | 'transform'>

/** Opens gently and closes fast. */
const createMotion = (away: Step, there: Step) =>
  createMotionStyles({
    in: { animationName: { from: away, to: there }, animationTimingFunction: 'ease-out' },
    out: {
      animationName: { from: there, to: away },
      animationTimingFunction: 'ease-in',
      animationFillMode: 'forwards',
    },
  })

export const MODAL_MOTIONS: Record<ModalAnimation, ReturnType<typeof createMotion>> = {
  slide: createMotion({ transform: [{ translateY: '100%' }] }, { transform: [{ translateY: '0%' }] }),
  fadeUp: createMotion(
    { opacity: 0, transform: [{ translateY: 24 }] },
    { opacity: 1, transform: [{ translateY: 0 }] },
  ),
  fade: createMotion({ opacity: 0 }, { opacity: 1 }),
}
