import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { TABLET_CONTAINER_MAX_WIDTH_INT } from '@core/DesignSystem/Tokens/Layout'
import { IS_WEB } from '@core/Platform/Flags'

type Context = Pick<StyleContext, 'isTablet' | 'width'>

/**
 * Of a cell in a row that runs to the side. A browser's column has room for three and the beginning of a fourth, or for
 * two that hold `hasLongText` and the beginning of a third.
 */
export function getLibraryCellWidth({ isTablet, width }: Context, hasLongText = false) {
  if (IS_WEB) return hasLongText && width > TABLET_CONTAINER_MAX_WIDTH_INT ? 422 : 279
  return isTablet ? 296 : 268
}
