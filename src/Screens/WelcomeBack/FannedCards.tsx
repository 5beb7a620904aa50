import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { MotionView } from '@core/Platform/MotionView'
import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { StyleSheet, View } from 'react-native'

const PHONE_SCALE = 2 / 3

/** Two cards behind a third one. All extend below the view, whose edge hides their ends. */
export function FannedCards() {
  const styles = useStyles(createStyles)
  const isStill = useReducedMotion()
  return (
    <View aria-hidden style={styles.cards}>
      <MotionView style={[styles.card, styles.left, styles.toLeft, isStill && styles.still]} />
      <MotionView style={[styles.card, styles.right, styles.toRight, isStill && styles.still]} />
      <View style={[styles.card, styles.front]}>
        <View style={styles.picture} />
        <View style={styles.line} />
        <View style={[styles.line, styles.short]} />
      </View>
    </View>
  )
}

const createStyles = ({ colors, shadows, isTablet }: StyleContext) => {
  const scale = isTablet ? 1 : PHONE_SCALE
  const createFan = (side: 1 | -1) => ({
    animationName: {
      from: { transform: [{ translateX: 0 }, { rotate: '0deg' }] },
      to: { transform: [{ translateX: side * 112 * scale }, { rotate: `${side * 8}deg` }] },
    },
    animationDuration: 500,
    animationDelay: 1000,
    animationTimingFunction: 'ease-out' as const,
    animationFillMode: 'both' as const,
  })
  return {
    ...StyleSheet.create({
      cards: { height: 360 * scale, alignItems: 'center' },
      card: {
        position: 'absolute',
        width: 300 * scale,
        height: 460 * scale,
        borderRadius: Radius.XXL,
        borderWidth: 1,
        borderColor: colors.elements.outline,
      },
      left: { top: 24 * scale, backgroundColor: colors.highlight.violet },
      right: { top: 24 * scale, backgroundColor: colors.highlight.blue },
      front: {
        alignItems: 'center',
        gap: 24 * scale,
        paddingTop: 44 * scale,
        backgroundColor: colors.system.surface,
        ...shadows.large,
      },
      picture: {
        width: 120 * scale,
        height: 120 * scale,
        borderRadius: Radius.Full,
        backgroundColor: colors.highlight.blue,
      },
      line: {
        width: 170 * scale,
        height: 14 * scale,
        borderRadius: Radius.Full,
        backgroundColor: colors.system.primary,
      },
      short: { width: 110 * scale, backgroundColor: colors.elements.outline },
    }),
    ...createMotionStyles({
      toLeft: createFan(-1),
      toRight: createFan(1),
      still: { animationDuration: 0, animationDelay: 0 },
    }),
  }
}
