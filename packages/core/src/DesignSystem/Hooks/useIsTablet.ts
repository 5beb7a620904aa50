import { IS_WEB } from '@core/Platform/Flags'
import { useWindowDimensions } from 'react-native'
import { TABLET_CONTAINER_MAX_WIDTH_INT } from '../Tokens/Layout'

/** Always false on the web, even in wide windows. */
export function useIsTablet(): boolean {
  return useWindowDimensions().width > TABLET_CONTAINER_MAX_WIDTH_INT && !IS_WEB
}
