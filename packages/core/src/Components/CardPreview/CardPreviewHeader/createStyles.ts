import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'
import { getHorizontalPadding } from '../createSharedStyles'

export const createStyles = (context: StyleContext) => {
  const { colors, fonts } = context
  return StyleSheet.create({
    header: { marginBottom: Spacing.Four },
    footer: { marginTop: Spacing.Four },
    overControls: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
    controls: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      // The buttons line up with the edges of the card.
      paddingHorizontal: IS_WEB ? 0 : getHorizontalPadding(context),
    },
    group: { minWidth: Spacing.Eight, flexDirection: 'row', gap: Spacing.Four },
    counter: {
      alignSelf: 'center',
      alignItems: 'center',
      minWidth: Spacing.Eight,
      paddingVertical: Spacing.One,
      paddingHorizontal: Spacing.Two,
      borderRadius: Radius.L,
      backgroundColor: colors.surface.surface2,
    },
    counterText: { ...fonts.paragraph.medium, color: colors.text.primary },
    counterTotal: { ...fonts.paragraph.medium, color: colors.text.secondary },
  })
}
