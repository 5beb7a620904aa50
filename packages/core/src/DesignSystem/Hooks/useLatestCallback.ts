import { useCallback, useLayoutEffect, useRef } from 'react'

/** One function for the component's whole life that does what the latest one given does. */
export function useLatestCallback<Args extends unknown[]>(
  callback: ((...args: Args) => void) | undefined,
): (...args: Args) => void {
  const latest = useRef(callback)
  useLayoutEffect(() => {
    latest.current = callback
  })
  return useCallback((...args) => latest.current?.(...args), [])
}
