import { useOnLaterChange } from '@core/Utils/useOnLaterChange'
import { useIsInternetConnected } from './useIsInternetConnected'

/** Calls back when the connection is lost or returns, but not for the initial state. */
export const useOnInternetChange = (callback: (isConnected: boolean) => void) =>
  useOnLaterChange(useIsInternetConnected(), callback)
