import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: Spacing.Ten,
      paddingVertical: Spacing.Five,
    },
    icon: { marginBottom: Spacing.Five },
    title: {
      ...fonts.heading.h3,
      marginBottom: Spacing.Two,
      color: colors.text.primary,
      textAlign: 'center',
    },
    body: {
      ...fonts.paragraph.small,
      marginBottom: Spacing.Five,
      color: colors.text.secondary,
      textAlign: 'center',
    },
    email: { textDecorationLine: 'underline' },
    button: { alignSelf: 'center' },
  })
