import { AnimatedAIGradient } from '@core/DesignSystem/AnimatedAIGradient/AnimatedAIGradient'
import { PressableOpacity } from '@core/DesignSystem/Buttons/PressableOpacity/PressableOpacity'
import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet, View } from 'react-native'

type Props = {
  title: string
  icon: IconComponent
  accessibilityLabel: string
  /** Adds a frame in the colours of AI features. */
  isHighlighted?: boolean
  /** Puts the icon above the title, for buttons that share a narrow row. */
  isTile?: boolean
  onPress: () => void
}

/** One of several ways to a first deck. */
export function QuickButton({ title, icon: Icon, isHighlighted = false, isTile = false, ...props }: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.frame}>
      {isHighlighted && <AnimatedAIGradient isScaled />}
      <PressableOpacity
        {...props}
        testID={props.accessibilityLabel}
        contentStyle={[styles.button, isTile && styles.tile]}
        hoveredStyle={styles.hovered}
      >
        <Icon size={24} colorToken="system.primary" />
        <Text style={[styles.text, isTile && styles.caption]}>{title}</Text>
      </PressableOpacity>
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    frame: { padding: Spacing.Half, borderRadius: Radius.L + Spacing.Half, overflow: 'hidden' },
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: Spacing.Three,
      padding: Spacing.Four,
      borderRadius: Radius.L,
      backgroundColor: colors.system.surface,
    },
    tile: { flexDirection: 'column', gap: Spacing.Two, minHeight: 88, paddingHorizontal: Spacing.Two },
    hovered: { backgroundColor: colors.surface.surface2 },
    text: { ...fonts.paragraph.medium, flexShrink: 1, color: colors.text.primary },
    caption: { ...fonts.caption.medium, textAlign: 'center' },
  })
