import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { IS_WEB } from '@core/Platform/Flags'

/** What a wide browser window leaves at each side of the content. Bars keep it too, so that all is in one column. */
export const getSideSpace = (windowWidth: number) =>
  IS_WEB ? Math.max(0, (windowWidth - WEB_MAX_CONTENT_WIDTH) / 2) : 0
