import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { useEffect } from 'react'

/** Calls back when the component is first shown, and whenever the value is another one. */
export function useOnChange(value: unknown, callback: (value: unknown) => void) {
  const call = useLatestCallback(callback)
  useEffect(() => call(value), [call, value])
}
