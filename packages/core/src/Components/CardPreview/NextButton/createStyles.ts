import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    button: {
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
      paddingVertical: Spacing.Two,
      paddingHorizontal: Spacing.Four,
      backgroundColor: colors.surface.surface2,
    },
    title: { ...fonts.caption.medium, color: colors.text.secondary, textAlign: 'center' },
  })
