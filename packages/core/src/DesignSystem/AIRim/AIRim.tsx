import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import type { StyleContext } from '../Themes/StyleContext'
import { useStyles } from '../Themes/useStyles'
import { useTheme } from '../Themes/useTheme'
import { Radius } from '../Tokens/Radius'
import { Spacing } from '../Tokens/Spacing'

/** Draws a rim in the colours of AI features behind the content of a small button. */
export function AIRim({ plateOpacity = 1 }: { plateOpacity?: number }) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.rim}>
      <LinearGradient
        colors={useTheme().colors.gradient.ai}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
      <View style={[styles.plate, { opacity: plateOpacity }]} />
    </View>
  )
}

const WIDTH = Spacing.Half

const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    rim: { ...StyleSheet.absoluteFill, borderRadius: Radius.S, overflow: 'hidden' },
    plate: {
      position: 'absolute',
      inset: WIDTH,
      borderRadius: Radius.S - WIDTH,
      backgroundColor: colors.system.surface,
    },
  })
