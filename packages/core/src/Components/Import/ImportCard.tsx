import { PressableOpacity } from '@core/DesignSystem/Buttons/PressableOpacity/PressableOpacity'
import { ChevronRightIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

type Props = {
  icon: IconComponent
  title: string
  subtitle: string
  accessibilityLabel: string
  isSmall?: boolean
  style?: StyleProp<ViewStyle>
  onPress: () => void
}

/** A way to import cards. */
export function ImportCard({ icon: Icon, title, subtitle, isSmall = false, style, ...props }: Props) {
  const styles = useStyles(createStyles)
  return (
    <PressableOpacity
      {...props}
      testID={props.accessibilityLabel}
      style={styles.touchable}
      contentStyle={[styles.card, isSmall && styles.smallCard, style]}
      hoveredStyle={styles.hovered}
    >
      <View style={styles.icon}>
        <Icon size={22} colorToken="system.primary" />
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.subtitle}>{subtitle}</Text>
      </View>
      <ChevronRightIcon size={20} colorToken="system.onSurfaceDisabled" />
    </PressableOpacity>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    // The keyboard's focus ring follows these corners.
    touchable: { borderRadius: Radius.L },
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: Spacing.Three,
      padding: Spacing.Three,
      borderRadius: Radius.L,
      backgroundColor: colors.surface.surface2,
    },
    smallCard: { paddingVertical: Spacing.Two, borderRadius: Radius.M },
    hovered: { backgroundColor: colors.system.onSurfaceVariant },
    icon: {
      width: 40,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: Radius.M,
      backgroundColor: colors.system.backgroundPrimaryLight,
    },
    texts: { flex: 1 },
    title: { ...(IS_WEB ? fonts.paragraph.medium : fonts.heading.h4), color: colors.text.primary },
    subtitle: { ...(IS_WEB ? fonts.caption.small : fonts.caption.medium), color: colors.text.secondary },
  })
