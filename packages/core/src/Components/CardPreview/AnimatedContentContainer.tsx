import { MotionView } from '@core/Platform/MotionView'
import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import type { ReactNode } from 'react'
import { CARD_ANIMATION_DURATION, CARD_SLIDE_IN_Y } from './constants'

const styles = createMotionStyles({
  container: { flex: 1 },
  arrival: {
    animationName: {
      from: { opacity: 0, transform: [{ translateY: CARD_SLIDE_IN_Y }] },
      to: { opacity: 1, transform: [{ translateY: 0 }] },
    },
    animationDuration: CARD_ANIMATION_DURATION,
    animationTimingFunction: 'ease-out',
  },
})

/** The content of a preview slides up. It leaves with the preview's own fade. */
export function AnimatedContentContainer({ children }: { children: ReactNode }) {
  const isMotionReduced = useReducedMotion()
  return (
    <MotionView pointerEvents="box-none" style={[styles.container, !isMotionReduced && styles.arrival]}>
      {children}
    </MotionView>
  )
}
