import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { IS_WEB } from '@core/Platform/Flags'

const MIN_WIDE_WIDTH = 760

/** Whether a browser window is wide enough for the overview in one row. */
export const checkIsWide = ({ width }: Pick<StyleContext, 'width'>) => IS_WEB && width >= MIN_WIDE_WIDTH
