import { useEffect } from 'react'
import { AppAnalytics } from '../AppAnalytics'
import type { AnalyticsParameters } from '../types'
import { useDeepStable } from './useDeepStable'

/** Logs each time the flag turns true, and again when a value changes while it is. */
export function useLogEventOnIsVisible(isVisible: boolean, name: string, parameters?: AnalyticsParameters) {
  const stableParameters = useDeepStable(parameters)
  useEffect(() => {
    if (isVisible) AppAnalytics.getInstance().logEvent(name, stableParameters)
  }, [isVisible, name, stableParameters])
}
