import type { AnalyticsParameters } from '@core/Platform/AnalyticsServices/types'
import { useEffect, useRef } from 'react'
import { AppAnalytics, type LogOptions } from '../AppAnalytics'

export function useLogEventOnMount(name: string, parameters?: AnalyticsParameters, options?: LogOptions) {
  const first = useRef({ name, parameters, options })
  useEffect(() => {
    const event = first.current
    AppAnalytics.getInstance().logEvent(event.name, event.parameters, event.options)
  }, [])
}
