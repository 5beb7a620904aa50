import type { AppState } from '../AppState'
import { unwrapUndefined } from './unwrapUndefined'
import { useAppSelector } from './useAppSelector'

export function useAppSelectorUnwrapped<Value>(selector: (state: AppState) => Value | undefined): Value {
  return unwrapUndefined(useAppSelector(selector))
}
