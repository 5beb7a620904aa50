import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import { createDisplayFont } from '../createDisplayFont'
import { getResponsiveFonts } from '../getResponsiveFonts'

export const createStyles = ({ colors, width, isTablet }: StyleContext) =>
  StyleSheet.create({
    claim: { gap: Spacing.Three, paddingTop: Spacing.Six },
    title: { ...createDisplayFont(44, width), color: colors.text.primary, textAlign: 'center' },
    subtitle: {
      ...getResponsiveFonts(width, isTablet).paragraph.large,
      color: colors.text.primary,
      textAlign: 'center',
    },
  })
