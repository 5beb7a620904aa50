import { ModalVisibilityContext } from '@core/DesignSystem/Modal/ModalVisibilityContext'
import { MotionView } from '@core/Platform/MotionView'
import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { type ReactNode, use } from 'react'
import { CARD_ANIMATION_DURATION, CARD_SLIDE_IN_Y, CARD_SLIDE_OUT_Y } from './constants'

const IN_PLACE = { opacity: 1, transform: [{ translateY: 0 }] }

const styles = createMotionStyles({
  container: { flex: 1, animationDuration: CARD_ANIMATION_DURATION },
  arrival: {
    animationName: { from: { opacity: 0, transform: [{ translateY: CARD_SLIDE_IN_Y }] }, to: IN_PLACE },
    animationTimingFunction: 'ease-out',
  },
  departure: {
    animationName: { from: IN_PLACE, to: { opacity: 0, transform: [{ translateY: CARD_SLIDE_OUT_Y }] } },
    animationTimingFunction: 'ease-in',
    animationFillMode: 'forwards',
  },
})

/** The content of a preview slides up when the preview opens, and down when it closes. */
export function AnimatedContentContainer({ children }: { children: ReactNode }) {
  const isMotionReduced = useReducedMotion()
  const motion = use(ModalVisibilityContext) ? styles.arrival : styles.departure
  return (
    <MotionView pointerEvents="box-none" style={[styles.container, !isMotionReduced && motion]}>
      {children}
    </MotionView>
  )
}
