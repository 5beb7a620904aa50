import type { AnalyticsParameters } from '@core/Platform/AnalyticsServices/types'
import { useStableValue } from '@core/Utils/useStableValue'
import { useEffect } from 'react'
import { AppAnalytics } from '../AppAnalytics'

export function useLogOnceOnTrue(flag: boolean, name: string, parameters?: AnalyticsParameters) {
  const stableParameters = useStableValue(parameters)
  useEffect(() => {
    if (flag) AppAnalytics.getInstance().logOnce(name, stableParameters)
  }, [flag, name, stableParameters])
}
