/*
 * Builds the styles for both the review list and its cards from the theme's colours and fonts that
 * depend on the window width and on whether it is a tablet.
 */
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import { getResponsiveFonts } from '../Layout/getResponsiveFonts'

export const createStyles = ({ colors, width, isTablet }: StyleContext) => {
  const fonts = getResponsiveFonts(width, isTablet)
  // In fade, top has to come after the spread to replace its 0, which lets the gradient start
  // above the footer. The cards set elevation as well, since Android takes its shadow from that.
  return StyleSheet.create({
    reviews: { gap: Spacing.Two, paddingHorizontal: Spacing.Two, paddingTop: Spacing.Six },
    review: {
      alignItems: 'center',
      gap: Spacing.Two,
      paddingHorizontal: Spacing.Five,
      paddingVertical: Spacing.Four,
      borderRadius: Radius.XL,
      backgroundColor: colors.system.surface,
      shadowColor: colors.constants.black,
      shadowOffset: { width: 0, height: 1 },
      shadowOpacity: 0.1,
      shadowRadius: 3,
      elevation: 2,
    },
    reviewText: { ...fonts.heading.h3, color: colors.text.primary, textAlign: 'center' },
    author: { ...fonts.caption.medium, color: colors.text.secondary, textAlign: 'center' },
    fade: { ...StyleSheet.absoluteFill, top: -Spacing.Six },
  })
}
