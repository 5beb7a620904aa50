import { IS_WEB } from '@core/Platform/Flags'
import { useIsInternetConnected } from './useIsInternetConnected'

/** Only phones and tablets have something to offer without a connection. */
export const useIsNonWebInOffline = (): boolean => !useIsInternetConnected() && !IS_WEB
