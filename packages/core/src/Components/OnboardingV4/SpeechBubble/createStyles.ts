import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    container: { alignItems: 'center' },
    bubble: {
      maxWidth: '100%',
      padding: Spacing.Four,
      borderRadius: Radius.LVariant,
      backgroundColor: colors.constants.white,
    },
  })
