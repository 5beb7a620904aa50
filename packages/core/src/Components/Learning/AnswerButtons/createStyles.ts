import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

const MAX_WEB_WIDTH = 612
const COUNT_WIDTH = 58

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: { width: '100%', height: '100%', alignItems: 'center' },
    base: { width: '100%', height: '100%', ...(IS_WEB && { maxWidth: MAX_WEB_WIDTH }) },
    row: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'stretch',
      gap: Spacing.One + Spacing.Half,
      borderRadius: Radius.L,
    },
    half: { flex: 1, flexDirection: 'row', alignItems: 'center' },
    button: {
      flexGrow: 1,
      alignSelf: 'stretch',
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: Spacing.One,
      borderRadius: Radius.M,
    },
    title: fonts.paragraph.medium,
    repeat: fonts.caption.medium,
    hidden: { opacity: 0 },
    spinner: { position: 'absolute' },
    count: { width: COUNT_WIDTH, textAlign: 'center', ...fonts.paragraph.medium },
    notQuiteCount: { color: colors.learnButtons.text.hard },
    gotItCount: { color: colors.learnButtons.text.good },
  })
