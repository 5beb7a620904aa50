import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

const POPOVER_WIDTH = 375

export const createStyles = ({ colors, fonts, width }: StyleContext) =>
  StyleSheet.create({
    view: { gap: Spacing.Six },
    header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    title: { ...fonts.paragraph.medium, color: colors.text.primary },
    category: { gap: Spacing.Two },
    categoryTitle: { ...fonts.button.small, color: colors.text.secondary },
    popover: { width: Math.min(POPOVER_WIDTH, width - 2 * Spacing.Four) },
    popoverContent: { padding: Spacing.Four },
  })
