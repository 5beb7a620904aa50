import { useEffect } from 'react'
import { AppAnalytics } from '../AppAnalytics'
import type { AnalyticsParameters } from '../types'
import { useDeepStable } from './useDeepStable'

export function useLogOnceOnTrue(flag: boolean, name: string, parameters?: AnalyticsParameters) {
  const stableParameters = useDeepStable(parameters)
  useEffect(() => {
    if (flag) AppAnalytics.getInstance().logOnce(name, stableParameters)
  }, [flag, name, stableParameters])
}
