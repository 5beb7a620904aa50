import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef } from 'react'

/** Calls back whenever the calling screen is focused, and again when `values` change while it is. */
export function useOnFocused(callback: () => void, values: readonly unknown[] = []): void {
  const isFocused = useIsFocused()
  const latestCallback = useRef(callback)
  latestCallback.current = callback

  useEffect(() => {
    if (isFocused) latestCallback.current()
  }, [isFocused, ...values])
}
