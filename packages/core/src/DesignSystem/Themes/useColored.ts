import { useMemo } from 'react'
import type { ThemeColors } from '../Tokens/ThemeColors/ThemeColors'
import { useTheme } from './useTheme'

/** A value computed from the current theme's colours. */
export function useColored<T>(create: (colors: ThemeColors) => T): T {
  const { colors } = useTheme()
  return useMemo(() => create(colors), [colors, create])
}
