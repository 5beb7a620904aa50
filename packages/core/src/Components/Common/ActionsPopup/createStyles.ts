import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    column: { gap: Spacing.Two },
    connection: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: Spacing.Two,
    },
    connectionText: { ...fonts.heading.h4, color: colors.text.primary },
    title: { ...fonts.paragraph.medium, marginBottom: Spacing.Two, color: colors.text.primary },
    item: { justifyContent: 'center', borderRadius: Radius.XL, backgroundColor: colors.surface.surface2 },
    itemTitle: fonts.button.medium,

    menu: { padding: Spacing.Two },
    menuTitle: {
      ...fonts.caption.medium,
      paddingHorizontal: Spacing.Three,
      paddingVertical: Spacing.Two,
      color: colors.text.secondary,
    },
    menuItem: { paddingHorizontal: Spacing.Three, paddingVertical: Spacing.Three, borderRadius: Radius.S },
    menuItemTitle: fonts.paragraph.small,
  })
