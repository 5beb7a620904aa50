import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import { MotionView } from '@core/Platform/MotionView'
import type { MotionStyle } from '@core/Platform/MotionView/types'
import { useReducedMotion } from '@core/Platform/ReducedMotion'

const SIZE = 40

/** Shows the user where to press. */
export function AnimatedHand({ icon: Icon, motion }: { icon: IconComponent; motion: MotionStyle }) {
  const isMotionReduced = useReducedMotion()
  return (
    <MotionView style={!isMotionReduced && motion}>
      <Icon size={SIZE} colorToken="system.primary" />
    </MotionView>
  )
}
