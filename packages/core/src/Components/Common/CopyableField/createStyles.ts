import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    title: {
      ...fonts.caption.medium,
      marginLeft: Spacing.Two,
      marginBottom: Spacing.One,
      color: colors.text.secondary,
    },
    field: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: Spacing.Two,
      padding: Spacing.Five,
      borderRadius: Radius.S,
      backgroundColor: colors.elements.input,
    },
    text: { ...fonts.paragraph.medium, flex: 1, color: colors.text.disabled },
  })
