import { IS_WEB } from '@core/Platform/Flags'

const MIN_WIDE_WIDTH = 760

/** A browser window without room for anything beside the card. */
export const checkIsNarrowWeb = (windowWidth: number) => IS_WEB && windowWidth < MIN_WIDE_WIDTH
