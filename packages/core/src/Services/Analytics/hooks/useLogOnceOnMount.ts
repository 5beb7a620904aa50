import type { AnalyticsParameters } from '@core/Platform/AnalyticsServices/types'
import { useEffect, useRef } from 'react'
import { AppAnalytics } from '../AppAnalytics'

export function useLogOnceOnMount(name: string, parameters?: AnalyticsParameters) {
  const first = useRef({ name, parameters })
  useEffect(() => AppAnalytics.getInstance().logOnce(first.current.name, first.current.parameters), [])
}
