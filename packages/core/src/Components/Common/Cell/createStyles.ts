import { DEFAULT_ICON_SIZE } from '@core/DesignSystem/Icons/constants'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Opacity } from '@core/DesignSystem/Tokens/Opacity'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ThemeColors } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import { StyleSheet } from 'react-native'
import { ValueColor } from './ValueColor'

export type CellSize = 'extraSmall' | 'small' | 'large'
export type LayoutMode = 'padding' | 'none'

const PADDING_VERTICAL: Record<CellSize, Spacing> = {
  extraSmall: Spacing.Two,
  small: Spacing.Four,
  large: Spacing.Five,
}

function getValueColor(color: ValueColor, { system, text }: ThemeColors) {
  if (color === ValueColor.gray) return text.secondary
  return color === ValueColor.primary ? text.primary : system.primary
}

export const createStyles =
  (
    size: CellSize,
    horizontal: LayoutMode,
    vertical: LayoutMode,
    isSelectable: boolean,
    valueColor: ValueColor,
  ) =>
  ({ colors, fonts, shadows }: StyleContext) =>
    StyleSheet.create({
      spacing: {
        paddingHorizontal: horizontal === 'padding' ? Spacing.Four : Spacing.Zero,
        paddingVertical: vertical === 'padding' ? PADDING_VERTICAL[size] : Spacing.Zero,
      },
      card: {
        paddingHorizontal: Spacing.Four,
        paddingVertical: Spacing.Five,
        borderRadius: Radius.L,
        backgroundColor: colors.system.surface,
        ...shadows.small,
      },
      disabled: { opacity: Opacity.Three },
      hovered: { backgroundColor: colors.system.onSurfaceHovered },
      row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
      image: { width: 24, height: 24, marginRight: Spacing.Three },
      icon: { marginRight: Spacing.Three },
      main: {
        flex: 1,
        flexDirection: 'row',
        alignItems: 'center',
        gap: Spacing.Two,
        marginRight: Spacing.Two,
      },
      titles: { flexShrink: 1 },
      title: { ...fonts.paragraph.medium, color: colors.system.onSurface },
      destructive: { color: colors.system.error },
      subtitle: {
        ...fonts.caption.medium,
        marginTop: Spacing.One,
        paddingRight: Spacing.Four,
        color: colors.text.secondary,
      },
      right: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'flex-end',
        maxWidth: '60%',
        marginLeft: Spacing.One,
        ...(isSelectable && { width: DEFAULT_ICON_SIZE, height: '100%' }),
      },
      loader: { width: Spacing.Five, height: 0, marginRight: Spacing.Two, justifyContent: 'center' },
      value: {
        ...fonts.paragraph.medium,
        flexShrink: 1,
        marginRight: Spacing.One,
        color: getValueColor(valueColor, colors),
      },
      chevron: { marginHorizontal: Spacing.One },
    })
