import { IS_WEB } from '@core/Platform/Flags'
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from '../Hooks/useSafeAreaInsets'
import { KeyboardSpacer } from '../KeyboardSpacer/KeyboardSpacer'
import { useTheme } from '../Themes/useTheme'
import { Spacing } from '../Tokens/Spacing'

type Props = {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  onLayout?: (event: LayoutChangeEvent) => void
  /** Moves up with the on-screen keyboard. */
  withKeyboardSpacer?: boolean
}

/** The main buttons at the lower edge of a screen. Content that scrolls below them fades out. */
export function BottomGradientContainerView({ children, style, onLayout, withKeyboardSpacer }: Props) {
  const { gradient } = useTheme().colors
  const { bottom } = useSafeAreaInsets()
  return (
    <View pointerEvents="box-none" style={[styles.container, style]} onLayout={onLayout}>
      <View
        pointerEvents="box-none"
        style={[
          styles.content,
          !IS_WEB && { paddingTop: Spacing.One, paddingBottom: Spacing.Three + bottom },
        ]}
      >
        {/* Beside the buttons: around them, it would take the taps on the rows below on Android. */}
        <LinearGradient
          colors={gradient.deckInfoScroll}
          start={{ x: 0.5, y: 0.7 }}
          end={{ x: 0.5, y: 0 }}
          pointerEvents="none"
          style={StyleSheet.absoluteFill}
        />
        {children}
      </View>
      {withKeyboardSpacer && !IS_WEB && <KeyboardSpacer topSpacing={-bottom} />}
    </View>
  )
}

const styles = StyleSheet.create({
  container: {
    position: IS_WEB ? 'fixed' : 'absolute',
    left: 0,
    bottom: 0,
    width: '100%',
    alignItems: 'center',
  },
  content: { width: '100%', alignItems: 'center', paddingTop: Spacing.Three, paddingBottom: Spacing.Six },
})
