import { useInitialValue } from '@core/Storage/hooks/useInitialValue'
import type { AppState } from '../AppState'
import { useAppSelector } from './useAppSelector'

/** What a selector gave at the first render, kept for good. */
export function useInitialAppSelectorValue<Value>(selector: (state: AppState) => Value) {
  const value = useAppSelector(selector)
  return useInitialValue(() => value)
}
