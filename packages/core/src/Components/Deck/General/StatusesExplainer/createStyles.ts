import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    list: { gap: Spacing.Six },
    row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Three },
    icon: {
      width: 40,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: Radius.M,
      backgroundColor: colors.system.background,
    },
    texts: { flex: 1, gap: Spacing.One },
    title: { ...fonts.heading.h4, color: colors.text.primary },
    description: { ...fonts.paragraph.small, color: colors.text.secondary },
  })
