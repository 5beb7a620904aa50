import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { IS_WEB } from '@core/Platform/Flags'

/** Of a cell in a row that runs to the side. A browser's column has room for three and the beginning of a fourth. */
export function getLibraryCellWidth({ isTablet }: Pick<StyleContext, 'isTablet'>) {
  if (IS_WEB) return 279
  return isTablet ? 296 : 268
}
