import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    bubble: {
      maxWidth: 340,
      // Keeps bubbles that may be wider than a small window away from its edge.
      marginRight: Spacing.Two,
      padding: Spacing.Four,
      borderRadius: Radius.L,
    },
    title: { ...fonts.heading.h4, marginBottom: Spacing.One, color: colors.text.primary },
    text: { ...fonts.paragraph.small, color: colors.text.primary },
    warning: { color: colors.colors.orange },
  })
