import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { useCallback, useEffect, useRef } from 'react'

/** Makes one call for a burst of calls, `wait` milliseconds after the first. */
export function useThrottledCallback(callback: (() => void) | undefined, wait = 600) {
  const call = useLatestCallback(callback)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  return useCallback(() => {
    timer.current ??= setTimeout(() => {
      timer.current = undefined
      call()
    }, wait)
  }, [call, wait])
}
