import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ThemeColors } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import { StyleSheet } from 'react-native'

export type SectionBackgroundType = 'surface' | 'surface2' | 'highlight'

function getBackgroundTypeColor(type: SectionBackgroundType, { system, surface }: ThemeColors) {
  if (type === 'highlight') return system.successLight
  return type === 'surface2' ? surface.surface2 : system.surface
}

export const createStyles =
  (backgroundType: SectionBackgroundType, isSingle: boolean, isLast: boolean) =>
  ({ colors, fonts }: StyleContext) =>
    StyleSheet.create({
      card: {
        paddingVertical: isSingle ? Spacing.One : Spacing.Two,
        marginBottom: isLast ? Spacing.Zero : Spacing.Two,
        borderRadius: Radius.XL,
        backgroundColor: getBackgroundTypeColor(backgroundType, colors),
      },
      title: {
        ...fonts.caption.medium,
        marginBottom: Spacing.One,
        color: colors.text.secondary,
        textTransform: 'uppercase',
      },
    })
