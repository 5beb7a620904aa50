import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { getFieldRing, NO_OUTLINE } from '@core/DesignSystem/Tokens/outlines'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_NATIVE } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'

export const SEARCH_BAR_HEIGHT_MAP = { small: 34, default: 40, large: 54 }
export type SearchBarSize = keyof typeof SEARCH_BAR_HEIGHT_MAP

export const createStyles =
  (
    size: SearchBarSize,
    sizingMode: 'absolute' | undefined,
    isFocused: boolean,
    isActive: boolean,
    isDisabled: boolean,
  ) =>
  ({ colors, fonts, width }: StyleContext) => {
    const isLarge = size === 'large'
    return StyleSheet.create({
      bar: {
        flexDirection: 'row',
        alignItems: 'center',
        width: sizingMode === 'absolute' ? width : '100%',
        paddingHorizontal: Spacing.Four,
        paddingVertical: IS_NATIVE ? Spacing.Two : Spacing.Zero,
      },
      field: {
        flex: 1,
        flexDirection: 'row',
        alignItems: 'center',
        height: SEARCH_BAR_HEIGHT_MAP[size],
        paddingHorizontal: isLarge ? Spacing.Four : Spacing.Two,
        borderRadius: Radius.Full,
      },
      background: {
        backgroundColor: isActive ? colors.elements.searchBgFocused : colors.elements.searchBg,
        ...getFieldRing(isFocused, colors.system.primary),
      },
      input: {
        ...fonts.paragraph.small,
        flex: 1,
        // Browsers give a field a width of its own, which a narrow window has no room for.
        minWidth: 0,
        height: '100%',
        paddingVertical: 0,
        paddingHorizontal: isLarge ? Spacing.Two : Spacing.One,
        ...NO_OUTLINE,
        color: isDisabled ? colors.text.disabled : colors.text.primary,
      },
      loader: { transform: [{ scale: 0.82 }] },
      cancel: { marginLeft: Spacing.Two, padding: Spacing.One },
      cancelText: { ...fonts.paragraph.small, color: colors.text.primary },
    })
  }
