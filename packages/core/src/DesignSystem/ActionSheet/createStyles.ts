import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'
import type { StyleContext } from '../Themes/StyleContext'
import { Radius } from '../Tokens/Radius'
import { Spacing } from '../Tokens/Spacing'

const WEB_WIDTH = 350

export const createStyles = ({ colors, fonts, shadows }: StyleContext) =>
  StyleSheet.create({
    placement: { justifyContent: IS_WEB ? 'center' : 'flex-end' },
    container: {
      flexShrink: 1,
      margin: Spacing.Two,
      borderRadius: Radius.L,
      backgroundColor: colors.system.background,
      ...(IS_WEB && { width: WEB_WIDTH, maxWidth: '95%', alignSelf: 'center', ...shadows.large }),
    },
    list: { flexGrow: 0, borderRadius: Radius.L },
    title: {
      ...fonts.heading.h4,
      color: colors.text.primary,
      textAlign: 'center',
      padding: Spacing.Four,
    },
    option: { padding: Spacing.Four },
    text: { ...fonts.paragraph.medium, color: colors.text.primary, textAlign: 'center' },
    cancel: { color: colors.colors.red },
  })
