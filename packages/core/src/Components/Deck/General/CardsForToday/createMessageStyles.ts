import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createMessageStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: { alignItems: 'center', gap: Spacing.Two, paddingVertical: Spacing.Two },
    title: { ...fonts.heading.h3, color: colors.text.primary, textAlign: 'center' },
    text: { ...fonts.paragraph.small, color: colors.text.secondary, textAlign: 'center' },
    link: { ...fonts.button.medium, color: colors.system.primary, textAlign: 'center' },
  })
