import { MotionView } from '@core/Platform/MotionView'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, type ViewStyle } from 'react-native'
import { useTheme } from '../Themes/useTheme'
import { Spacing } from '../Tokens/Spacing'
import { ZIndex } from '../Tokens/ZIndex'

type Layout = { x: number; y: number; width: number; height: number }

type Props = {
  /** Overhangs its container at both sides, so that it fills the corners of a box that is not round. */
  isScaled?: boolean
  /** What to cover, where the layer has no container of its own size. */
  containerLayout?: Layout
  /** For what is paler as a whole: Safari's engine makes moving parts paler one by one, and the plate shows the colours. */
  isStill?: boolean
}

// Not in a style sheet: react-native-web refuses there what only the animation library knows.
const TURNING = {
  animationName: { from: { transform: [{ rotate: '0deg' }] }, to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: '4s',
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const

function coverLayout({ x, y, width, height }: Layout): ViewStyle {
  // As wide as the diagonal: the corners are covered at every angle.
  const side = Math.hypot(width, height)
  return { width: side, left: x - (side - width) / 2, top: y - (side - height) / 2 }
}

/** The colours of everything that is generated, turning slowly behind a plate that leaves a rim of them. */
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
