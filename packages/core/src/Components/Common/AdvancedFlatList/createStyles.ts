import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    spinner: { marginVertical: IS_WEB ? Spacing.Five : Spacing.Two },
    error: { marginTop: Spacing.Ten, marginBottom: Spacing.Fifteen },
    icon: { alignItems: 'center', marginBottom: Spacing.Three },
    placeholder: { ...fonts.paragraph.small, color: colors.text.secondary },
  })
