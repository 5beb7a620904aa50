import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'

/**
 * Calls back when the calling screen gets the focus, and when `values` change while the screen has it. Unlike
 * `useIsFocused`, this does not draw the screen again when another one covers it.
 */
export function useOnFocused(callback: () => void, values: readonly unknown[] = []): void {
  const call = useLatestCallback(callback)
  useFocusEffect(useCallback(() => void call(), [call, ...values]))
}
