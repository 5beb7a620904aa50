import { useStableValue } from '@core/Utils/useStableValue'
import type { ThemeID } from './ThemeID'
import { useTheme } from './useTheme'

type ThemedItem<T> = Record<ThemeID, T>

/** Declares a record with a value for each theme. */
export function createThemedItem<T>(item: ThemedItem<T>): ThemedItem<T> {
  return item
}

export function useThemedItem<T>(item: ThemedItem<T>): T {
  return useStableValue(item)[useTheme().id]
}
