import { useEffect, useRef } from 'react'
import { AppAnalytics } from '../AppAnalytics'
import type { AnalyticsParameters, LogOptions } from '../types'

export function useLogEventOnMount(name: string, parameters?: AnalyticsParameters, options?: LogOptions) {
  const first = useRef({ name, parameters, options })
  useEffect(() => {
    const event = first.current
    AppAnalytics.getInstance().logEvent(event.name, event.parameters, event.options)
  }, [])
}
