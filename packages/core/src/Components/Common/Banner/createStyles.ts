import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles = ({ colors, fonts, isTablet }: StyleContext) => {
  const padding = isTablet ? Spacing.Three : Spacing.Four
  const closeInset = isTablet ? Spacing.Three : Spacing.Two
  return StyleSheet.create({
    banner: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      padding,
      borderRadius: Radius.L,
      overflow: 'hidden',
    },
    gradient: { flex: 1 },
    texts: {
      flexShrink: 1,
      alignItems: 'flex-start',
      gap: Spacing.Two,
      marginRight: Spacing.Four,
      ...(isTablet && { width: 240 }),
    },
    title: { ...fonts.paragraph.medium, color: colors.text.primary },
    cta: {
      minHeight: 36,
      justifyContent: 'center',
      paddingHorizontal: Spacing.Four,
      borderRadius: Radius.Full,
      backgroundColor: colors.system.primary,
    },
    ctaText: { ...fonts.button.small, color: colors.system.onPrimary },
    // Stands on the banner's edge.
    image: { alignSelf: 'flex-end', marginRight: Spacing.Four, marginBottom: -padding },
    close: { position: 'absolute', top: closeInset, right: closeInset },
  })
}
