import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

/** Longer lines are hard to read. */
const MAX_WIDTH = 720

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    scrollView: { flex: 1 },
    content: {
      flexGrow: 1,
      alignSelf: 'center',
      width: '100%',
      maxWidth: MAX_WIDTH,
      gap: Spacing.Two,
      padding: Spacing.Four,
    },
    hint: { ...fonts.caption.medium, color: colors.text.secondary },
    address: { color: colors.system.primary },
  })
