import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

/** On phones fields are at the top and the button at the bottom. In browsers they follow each other. */
export const createFormStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: { flexGrow: 1, justifyContent: 'space-between', gap: Spacing.Six },
    fields: { gap: Spacing.Four },
    actions: { gap: Spacing.Four },
    or: { ...fonts.paragraph.small, color: colors.text.secondary, textAlign: 'center' },
    info: { ...fonts.paragraph.small, color: colors.text.secondary, textAlign: 'center' },
    link: { color: colors.system.primary },
    title: { textAlign: IS_WEB ? 'center' : 'left' },
  })
