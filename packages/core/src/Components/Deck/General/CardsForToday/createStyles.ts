import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import { checkIsWide } from '../checkIsWide'

export const createStyles = (context: StyleContext) => {
  const { colors, fonts } = context
  const isWide = checkIsWide(context)
  return StyleSheet.create({
    container: {
      flexDirection: isWide ? 'row' : 'column',
      alignItems: 'center',
      gap: isWide ? Spacing.Eight : Spacing.Six,
    },
    total: { alignItems: 'center', gap: Spacing.One },
    totalValue: { ...fonts.progress.xLarge, color: colors.text.primary, textAlign: 'center' },
    totalTitle: { ...fonts.paragraph.small, color: colors.text.secondary },
    lowerCase: { textTransform: 'lowercase' },
    metrics: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: Spacing.One,
      ...(isWide ? { flex: 1 } : { alignSelf: 'stretch' }),
    },
    separator: { height: 28.5 },
    // Equal parts, unless a word needs more.
    metric: { flex: 1, minWidth: 'auto', alignItems: 'center', gap: Spacing.One },
    metricLine: { flexDirection: 'row', alignItems: 'center', gap: Spacing.Two },
    metricValue: { ...fonts.heading.h4, color: colors.text.primary },
    metricTitle: { ...fonts.caption.medium, color: colors.text.secondary, textAlign: 'center' },
  })
}
