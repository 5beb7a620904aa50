import { IS_WEB } from '@core/Platform/Flags'
import { TABLET_CONTAINER_MAX_WIDTH_INT } from '../Tokens/Layout'
import { useWindowSize } from './useWindowSize'

/** Always false on the web, even in wide windows. */
export const checkIsTablet = ({ width }: { width: number }) =>
  width > TABLET_CONTAINER_MAX_WIDTH_INT && !IS_WEB

export const useIsTablet = () => checkIsTablet(useWindowSize())
