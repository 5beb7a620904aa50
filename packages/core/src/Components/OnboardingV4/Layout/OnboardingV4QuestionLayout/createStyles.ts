import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import { createDisplayFont } from '../createDisplayFont'
import { getIsWideLayout } from '../getIsWideLayout'
import { getResponsiveFonts } from '../getResponsiveFonts'

export const createStyles = ({ colors, width, isTablet }: StyleContext) =>
  StyleSheet.create({
    question: {
      minHeight: Spacing.Thirty,
      gap: Spacing.Two,
      paddingTop: getIsWideLayout(width, isTablet) ? Spacing.Twenty : Spacing.Twelve,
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
    answers: { gap: Spacing.Three },
  })
