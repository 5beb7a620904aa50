import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    cell: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: Spacing.One,
      minHeight: Spacing.Fourteen,
      paddingLeft: Spacing.Four,
      paddingRight: Spacing.Two,
      borderBottomWidth: 1,
      borderBottomColor: colors.elements.outline,
    },
    name: { ...fonts.heading.h4, flex: 1, textAlign: 'left', color: colors.text.primary },
    header: { flexDirection: 'row', gap: Spacing.Three, padding: Spacing.Four },
    headerText: { ...fonts.paragraph.small, flex: 1, color: colors.text.secondary },
    empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Spacing.Four },
    emptyText: { ...fonts.heading.h4, color: colors.text.primary },
  })
