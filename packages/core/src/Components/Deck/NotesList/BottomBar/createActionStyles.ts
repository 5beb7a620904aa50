import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createActionStyles =
  (isDestructive: boolean, isDisabled: boolean) =>
  ({ colors, fonts }: StyleContext) =>
    StyleSheet.create({
      action: {
        alignItems: 'center',
        gap: Spacing.One,
        minWidth: 72,
        padding: Spacing.Two,
        opacity: isDisabled ? 0.4 : 1,
      },
      title: {
        ...fonts.caption.medium,
        color: isDestructive ? colors.system.error : colors.text.primary,
      },
    })
