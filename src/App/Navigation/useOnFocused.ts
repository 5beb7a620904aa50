import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'

/** Calls back when the calling screen gets the focus, and when `values` change while it has it. */
export function useOnFocused(callback: () => void, values: readonly unknown[] = []): void {
  const isFocused = useIsFocused()
  const call = useLatestCallback(callback)

  useEffect(() => {
    if (isFocused) call()
  }, [isFocused, call, ...values])
}
