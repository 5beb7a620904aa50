import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import { createDisplayFont } from '../createDisplayFont'
import { getIsWideLayout } from '../getIsWideLayout'
import { getResponsiveFonts } from '../getResponsiveFonts'

/** In a lower window the answers need the room. */
const AIRY_HEIGHT = 700

function getTopSpacing({ width, height, isTablet }: StyleContext): Spacing {
  if (height < AIRY_HEIGHT) return Spacing.Two
  return getIsWideLayout(width, isTablet) ? Spacing.Twenty : Spacing.Twelve
}

export const createStyles = (context: StyleContext) => {
  const { colors, width, isTablet } = context
  return StyleSheet.create({
    question: {
      gap: Spacing.Two,
      paddingTop: getTopSpacing(context),
    },
    tag: {
      alignSelf: 'flex-start',
      paddingHorizontal: Spacing.Three,
      paddingVertical: Spacing.One,
      borderRadius: Radius.Full,
      backgroundColor: ColorPrimitive.Blue200,
    },
    tagText: { ...getResponsiveFonts(width, isTablet).informer.small, color: colors.system.primary },
    title: { ...createDisplayFont(36, width), minHeight: Spacing.Twenty, color: colors.text.primary },
    answers: { gap: Spacing.Three, paddingTop: Spacing.Six },
  })
}
