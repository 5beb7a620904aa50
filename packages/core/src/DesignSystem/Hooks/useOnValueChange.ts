import { useEffect } from 'react'
import { useLatestCallback } from './useLatestCallback'

/** Calls back at the first render and whenever the value changes. */
export function useOnValueChange(value: unknown, callback: (value: unknown) => void) {
  const call = useLatestCallback(callback)
  useEffect(() => call(value), [call, value])
}
