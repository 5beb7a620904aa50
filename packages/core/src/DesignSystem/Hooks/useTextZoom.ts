import { useWindowSize } from './useWindowSize'

/**
 * The system's text size in percent, for web views. On Android these begin with it, but do not follow when the user
 * changes it.
 */
export const useTextZoom = () => Math.round(useWindowSize().fontScale * 100)
