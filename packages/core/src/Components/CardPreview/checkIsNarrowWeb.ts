import { IS_WEB } from '@core/Platform/Flags'

const MIN_WIDE_WIDTH = 760

/** A browser window that is too narrow for controls beside the card. */
export const checkIsNarrowWeb = (windowWidth: number) => IS_WEB && windowWidth < MIN_WIDE_WIDTH
