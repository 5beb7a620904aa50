import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, fonts, isPhone }: StyleContext) =>
  StyleSheet.create({
    footer: { gap: Spacing.Three, paddingHorizontal: Spacing.Four },
    titleLine: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: Spacing.Two },
    title: { ...fonts.heading.h4, color: colors.text.primary },
    badge: { height: 28 },
    progress: { gap: isPhone ? Spacing.Two : Spacing.Three },
    bar: { flexDirection: 'row', gap: Spacing.Half },
    // Keeps very small shares visible.
    segment: { minWidth: isPhone ? 5 : 10, flexBasis: 0, height: 10, borderRadius: Radius.XS },
    legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: Spacing.Three, rowGap: Spacing.Two },
    legendItem: { flexDirection: 'row', alignItems: 'center', gap: Spacing.One },
    swatch: { width: 12, height: 10, borderRadius: Radius.XS },
    legendValue: { ...fonts.informer.small, color: colors.text.primary },
    legendTitle: { ...fonts.caption.medium, color: colors.text.secondary },
  })
