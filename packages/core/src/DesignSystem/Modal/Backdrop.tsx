import type { ReactNode } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { useTheme } from '../Themes/useTheme'

type Props = {
  /** From 0, hidden, to 1, shown. */
  animationValue: SharedValue<number>
  /** Drawn instead of the dimming layer. */
  customBackdrop?: ReactNode
  onBackdropPress?: () => void
  backdropOpacity?: number
}

export function Backdrop({ animationValue, customBackdrop, onBackdropPress, backdropOpacity = 1 }: Props) {
  const { colors } = useTheme()
  const animatedStyle = useAnimatedStyle(() => ({ opacity: animationValue.get() * backdropOpacity }))

  return (
    <Animated.View style={[StyleSheet.absoluteFill, animatedStyle]}>
      {customBackdrop ?? (
        <Pressable
          accessibilityLabel="backdrop"
          // The keyboard and screen readers have a way out inside the modal.
          aria-hidden
          tabIndex={-1}
          onPress={() => onBackdropPress?.()}
          style={[styles.backdrop, { backgroundColor: colors.elements.backdrop }]}
        />
      )}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, cursor: 'auto' },
})
