import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

const POPOVER_WIDTH = 375

export const createStyles = ({ colors, fonts, width }: StyleContext) =>
  StyleSheet.create({
    view: { gap: IS_WEB ? Spacing.Four : Spacing.Six },
    header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    title: { ...fonts.paragraph.medium, color: colors.text.primary },
    category: { gap: Spacing.Two },
    categoryTitle: { ...fonts.button.small, color: colors.text.secondary },
    // Popovers have little room beside their control.
    item: IS_WEB ? { minHeight: 40, paddingVertical: Spacing.One } : {},
    popover: { width: Math.min(POPOVER_WIDTH, width - 2 * Spacing.Four) },
    popoverContent: { padding: Spacing.Four },
  })
