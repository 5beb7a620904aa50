import { IS_WEB } from '@core/Platform/Flags'
import { useWindowDimensions } from 'react-native'
import { TABLET_CONTAINER_MAX_WIDTH_INT } from '../Tokens/Layout'

/** Never true on the web, however wide the window is. */
export function useIsTablet(): boolean {
  return useWindowDimensions().width > TABLET_CONTAINER_MAX_WIDTH_INT && !IS_WEB
}
