import { Pressable, StyleSheet } from 'react-native'
import { useTheme } from '../Themes/useTheme'

type Props = { opacity?: number; onPress: () => void }

export function Backdrop({ opacity = 1, onPress }: Props) {
  const { colors } = useTheme()
  return (
    <Pressable
      accessibilityLabel="backdrop"
      // Keyboard and screen reader users close the modal by its own controls.
      aria-hidden
      tabIndex={-1}
      onPress={onPress}
      style={[styles.backdrop, { opacity, backgroundColor: colors.elements.backdrop }]}
    />
  )
}

const styles = StyleSheet.create({ backdrop: { ...StyleSheet.absoluteFill, cursor: 'auto' } })
