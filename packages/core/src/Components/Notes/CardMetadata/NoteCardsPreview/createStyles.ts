import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: { marginBottom: Spacing.Two },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      marginHorizontal: IS_WEB ? Spacing.Four : Spacing.One,
      gap: IS_WEB ? Spacing.Two : 0,
    },
    list: { flex: 1 },
    card: { paddingHorizontal: Spacing.One },
    counter: {
      ...fonts.caption.medium,
      color: colors.text.secondary,
      textAlign: 'center',
      marginTop: Spacing.Two,
    },
  })
