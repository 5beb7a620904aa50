import { useCallback, useLayoutEffect, useRef } from 'react'

/** A stable function that always calls the latest callback. */
export function useLatestCallback<Args extends unknown[]>(
  callback: ((...args: Args) => void) | undefined,
): (...args: Args) => void {
  const latest = useRef(callback)
  useLayoutEffect(() => {
    latest.current = callback
  })
  return useCallback((...args) => latest.current?.(...args), [])
}
