import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import { getResponsiveFonts } from '../Layout/getResponsiveFonts'

const CARDS_WIDTH = 342

export const TAG_COLORS = [ColorPrimitive.Violet400, ColorPrimitive.Blue600, ColorPrimitive.Green500]

export const createStyles = ({ colors, fonts, width, isTablet }: StyleContext) =>
  StyleSheet.create({
    content: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: Spacing.Six },
    speech: { ...fonts.heading.h3, color: colors.constants.primaryGrey },
    cards: { width: Math.min(CARDS_WIDTH, width - 2 * Spacing.Six) },
    tags: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: Spacing.Ten,
      alignItems: 'center',
      gap: Spacing.One,
    },
    tag: { paddingHorizontal: Spacing.Four, paddingVertical: Spacing.One, borderRadius: Radius.Full },
    tagText: {
      ...getResponsiveFonts(width, isTablet).paragraph.large,
      color: colors.constants.white,
      textAlign: 'center',
    },
  })
