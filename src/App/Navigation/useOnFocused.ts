import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'

/** Calls back whenever the calling screen is focused, and again when `values` change while it is. */
export function useOnFocused(callback: () => void, values: readonly unknown[] = []): void {
  const isFocused = useIsFocused()
  const call = useLatestCallback(callback)

  useEffect(() => {
    if (isFocused) call()
  }, [isFocused, call, ...values])
}
