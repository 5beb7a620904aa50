import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles =
  (isSelected: boolean) =>
  ({ colors, fonts }: StyleContext) =>
    StyleSheet.create({
      cell: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        // Large text needs more than the usual height.
        minHeight: 56,
        paddingHorizontal: Spacing.Four,
        paddingVertical: Spacing.Two,
        borderWidth: 2,
        borderRadius: Radius.M,
        borderColor: isSelected ? colors.system.primary : colors.elements.outline,
        backgroundColor: isSelected ? colors.system.backgroundPrimaryLight : colors.system.surface,
      },
      texts: { flexShrink: 1 },
      title: { ...fonts.button.medium, color: colors.text.primary },
      description: { ...fonts.caption.small, color: colors.text.secondary },
      check: {
        width: 24,
        height: 24,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: Radius.S,
        backgroundColor: colors.system.primary,
      },
    })
