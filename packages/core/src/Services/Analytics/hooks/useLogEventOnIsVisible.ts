import type { AnalyticsParameters } from '@core/Platform/AnalyticsServices/types'
import { useStableValue } from '@core/Utils/useStableValue'
import { useEffect } from 'react'
import { AppAnalytics } from '../AppAnalytics'

/** Logs whenever the flag turns true, and when a value changes while it is true. */
export function useLogEventOnIsVisible(isVisible: boolean, name: string, parameters?: AnalyticsParameters) {
  const stableParameters = useStableValue(parameters)
  useEffect(() => {
    if (isVisible) AppAnalytics.getInstance().logEvent(name, stableParameters)
  }, [isVisible, name, stableParameters])
}
