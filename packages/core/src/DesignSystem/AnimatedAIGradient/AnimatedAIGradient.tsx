import { MotionView } from '@core/Platform/MotionView'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, type ViewStyle } from 'react-native'
import { useTheme } from '../Themes/useTheme'
import { Spacing } from '../Tokens/Spacing'
import { ZIndex } from '../Tokens/ZIndex'

type Layout = { x: number; y: number; width: number; height: number }

type Props = {
  /** Extends beyond both sides of the container, to fill the corners of a box that is not round. */
  isScaled?: boolean
  /** The area to cover, if the layer's container has another size. */
  containerLayout?: Layout
  /**
   * For content with reduced opacity: Safari applies it to moving parts one by one, and the gradient would show through
   * the plate.
   */
  isStill?: boolean
}

// Not in a style sheet, since react-native-web rejects the animation library's properties there.
const TURNING = {
  animationName: { from: { transform: [{ rotate: '0deg' }] }, to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: '4s',
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const

function coverLayout({ x, y, width, height }: Layout): ViewStyle {
  // As wide as the diagonal, to cover the corners at every angle.
  const side = Math.hypot(width, height)
  return { width: side, left: x - (side - width) / 2, top: y - (side - height) / 2 }
}

/** A slowly turning gradient in the colours of AI features. A plate covers all but its rim. */
export function AnimatedAIGradient({ isScaled = false, containerLayout, isStill = false }: Props) {
  const { gradient } = useTheme().colors
  const isMotionReduced = useReducedMotion()
  const place = containerLayout ? coverLayout(containerLayout) : [styles.centered, isScaled && styles.scaled]

  return (
    <MotionView pointerEvents="none" style={[styles.square, place]}>
      <MotionView style={[styles.fill, !isStill && !isMotionReduced && TURNING]}>
        <LinearGradient
          colors={gradient.ai}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={styles.fill}
        />
      </MotionView>
    </MotionView>
  )
}

const styles = StyleSheet.create({
  square: { position: 'absolute', aspectRatio: 1, zIndex: ZIndex.zero },
  centered: { left: 0, right: 0, top: '50%', transform: [{ translateY: '-50%' }] },
  scaled: { left: -Spacing.Three, right: -Spacing.Three },
  fill: { flex: 1 },
})
