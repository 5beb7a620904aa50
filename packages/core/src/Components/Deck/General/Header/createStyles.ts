import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { getFocusRing } from '@core/DesignSystem/Tokens/outlines'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    header: { gap: Spacing.One, paddingHorizontal: Spacing.Four },
    nameLine: { flexDirection: 'row', alignItems: 'flex-start', gap: Spacing.Two },
    /** Level with the first line of the name. */
    sharedIcon: { marginTop: Spacing.One },
    heading: { flexShrink: 1, alignItems: 'flex-start' },
    name: {
      ...fonts.heading.h2,
      ...getFocusRing(colors),
      borderRadius: Radius.XS,
      color: colors.text.primary,
      // Hebrew and Arabic names are written in their own direction, and still begin at the start of the line.
      textAlign: 'left',
    },
    algorithm: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Spacing.One },
    algorithmCaption: { ...fonts.caption.medium, color: colors.text.secondary },
    algorithmButton: { flexDirection: 'row', alignItems: 'center', gap: Spacing.One },
    algorithmTitle: { ...fonts.caption.medium, color: colors.system.primary },
  })
