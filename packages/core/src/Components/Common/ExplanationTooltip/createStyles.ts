import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

const MAX_WIDTH = 340

export const createStyles = ({ colors, fonts, width }: StyleContext) =>
  StyleSheet.create({
    bubble: {
      maxWidth: Math.min(MAX_WIDTH, width - 2 * Spacing.Two),
      padding: Spacing.Four,
      borderRadius: Radius.L,
    },
    title: { ...fonts.heading.h4, marginBottom: Spacing.One, color: colors.text.primary },
    text: { ...fonts.paragraph.small, color: colors.text.primary },
    warning: { color: colors.colors.orange },
  })
