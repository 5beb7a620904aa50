import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import { checkIsNarrowWeb } from './checkIsNarrowWeb'
import { CARD_PREVIEW_MARGIN_HORIZONTAL_WEB } from './constants'

type Context = Pick<StyleContext, 'isTablet' | 'isPhone' | 'width' | 'height'>

/** The space beside a previewed card and everything aligned with it. */
export function getHorizontalPadding({ isTablet, isPhone, width, height }: Context): number {
  if (checkIsNarrowWeb(width)) return 0
  if (isTablet && width > height) return Spacing.Seventeen
  return isPhone ? Spacing.Four : CARD_PREVIEW_MARGIN_HORIZONTAL_WEB
}

/** The frame of every previewed card. */
export const createSharedStyles = (backgroundColor?: string | null) => (context: StyleContext) => {
  const { system, elements } = context.colors
  return StyleSheet.create({
    cardContainer: {
      flex: 1,
      marginHorizontal: getHorizontalPadding(context),
      borderRadius: Radius.L,
      borderWidth: 1,
      borderColor: elements.outline,
      backgroundColor: backgroundColor ?? system.surface,
      overflow: 'hidden',
    },
    cardViewContainer: { flex: 1, paddingHorizontal: Spacing.Two },
  })
}
