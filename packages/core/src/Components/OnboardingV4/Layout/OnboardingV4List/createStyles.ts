import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet, type ViewStyle } from 'react-native'
import { getResponsiveFonts } from '../getResponsiveFonts'

const RAISED: ViewStyle = {
  minHeight: Spacing.Twenty,
  shadowColor: ColorPrimitive.Blue200,
  shadowOffset: { width: 0, height: Spacing.One },
  shadowOpacity: 1,
  shadowRadius: 0,
  elevation: 4,
}

export const createStyles =
  (type: 'default' | 'check') =>
  ({ colors, width, isTablet }: StyleContext) =>
    StyleSheet.create({
      row: {
        flexDirection: 'row',
        alignItems: 'center',
        gap: Spacing.Four,
        paddingHorizontal: Spacing.Five,
        paddingVertical: type === 'check' ? Spacing.Five : Spacing.Three,
        borderRadius: Radius.XL,
        backgroundColor: colors.system.surface,
        ...(type === 'default' && RAISED),
      },
      icon: { width: Spacing.Ten, height: Spacing.Ten, alignItems: 'center', justifyContent: 'center' },
      title: {
        ...getResponsiveFonts(width, isTablet).paragraph.large,
        flex: 1,
        // Else a browser lets a long word push the arrow out.
        minWidth: 0,
        color: colors.text.primary,
      },
    })
