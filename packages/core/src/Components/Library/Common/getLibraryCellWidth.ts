import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { TABLET_CONTAINER_MAX_WIDTH_INT } from '@core/DesignSystem/Tokens/Layout'
import { IS_WEB } from '@core/Platform/Flags'

type Context = Pick<StyleContext, 'isTablet' | 'width'>

/**
 * The width of a cell in a row that scrolls sideways. In browsers three cells and a part of the fourth fit, or two with
 * `hasLongText` and a part of the third.
 */
export function getLibraryCellWidth({ isTablet, width }: Context, hasLongText = false) {
  if (IS_WEB) return hasLongText && width > TABLET_CONTAINER_MAX_WIDTH_INT ? 422 : 279
  return isTablet ? 296 : 268
}
