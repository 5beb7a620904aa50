import type { AnalyticsParameters } from '@core/Platform/AnalyticsServices/types'
import { useEffect, useRef } from 'react'
import { AppAnalytics } from '../AppAnalytics'

export function useLogEventOnMount(name: string, parameters?: AnalyticsParameters) {
  const first = useRef({ name, parameters })
  useEffect(() => AppAnalytics.getInstance().logEvent(first.current.name, first.current.parameters), [])
}
