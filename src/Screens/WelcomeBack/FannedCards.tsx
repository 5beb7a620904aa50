import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { MotionView } from '@core/Platform/MotionView'
import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { StyleSheet, View } from 'react-native'

const WIDTH = 130
const HEIGHT = 180

const createFan = (side: 1 | -1) => ({
  from: { transform: [{ translateX: 0 }, { rotate: '0deg' }] },
  to: { transform: [{ translateX: side * 72 }, { rotate: `${side * 10}deg` }] },
})

/** Two cards come out from behind a third one. */
export function FannedCards() {
  const styles = useStyles(createStyles)
  const isStill = useReducedMotion()
  return (
    <View aria-hidden style={styles.cards}>
      <MotionView style={[styles.card, styles.left, styles.toLeft, isStill && styles.still]} />
      <MotionView style={[styles.card, styles.right, styles.toRight, isStill && styles.still]} />
      <View style={[styles.card, styles.front]}>
        <View style={styles.line} />
        <View style={[styles.line, styles.short]} />
      </View>
    </View>
  )
}

const createStyles = ({ colors, shadows }: StyleContext) => ({
  ...StyleSheet.create({
    cards: { width: 320, height: HEIGHT + Spacing.Six, alignItems: 'center', justifyContent: 'center' },
    card: { position: 'absolute', width: WIDTH, height: HEIGHT, borderRadius: Radius.XL },
    left: { backgroundColor: colors.highlight.violet },
    right: { backgroundColor: colors.highlight.blue },
    front: {
      alignItems: 'center',
      justifyContent: 'center',
      gap: Spacing.Three,
      backgroundColor: colors.system.surface,
      borderWidth: 1,
      borderColor: colors.elements.outline,
      ...shadows.large,
    },
    line: { width: 74, height: 8, borderRadius: Radius.Full, backgroundColor: colors.system.primary },
    short: { width: 46, backgroundColor: colors.elements.outline },
  }),
  ...createMotionStyles({
    toLeft: {
      animationName: createFan(-1),
      animationDuration: 500,
      animationDelay: 400,
      animationTimingFunction: 'ease-out',
      animationFillMode: 'both',
    },
    toRight: {
      animationName: createFan(1),
      animationDuration: 500,
      animationDelay: 400,
      animationTimingFunction: 'ease-out',
      animationFillMode: 'both',
    },
    still: { animationDuration: 0, animationDelay: 0 },
  }),
})
