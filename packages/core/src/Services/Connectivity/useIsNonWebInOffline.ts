import { IS_WEB } from '@core/Platform/Flags'
import { useIsInternetConnected } from './useIsInternetConnected'

/** False in browsers, which offer nothing offline. */
export const useIsNonWebInOffline = (): boolean => !useIsInternetConnected() && !IS_WEB
