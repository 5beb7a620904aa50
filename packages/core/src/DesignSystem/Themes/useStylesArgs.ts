import { useStableValue } from '@core/Utils/useStableValue'
import { useMemo } from 'react'
import type { ThemeID } from './ThemeID'
import { type StyleFactory, useStyles } from './useStyles'

/**
 * Like `useStyles`, for styles that also depend on the component's values: `useStylesArgs(createStyles, [size,
 * isDisabled])` with `createStyles = (size, isDisabled) => ({ colors }) => StyleSheet.create({ … })`.
 */
export function useStylesArgs<Args extends readonly unknown[], Sheet>(
  createStyles: (...args: Args) => StyleFactory<Sheet>,
  args: Readonly<NoInfer<Args>>,
  id?: ThemeID,
): Sheet {
  const stableArgs = useStableValue(args)
  return useStyles(
    useMemo(() => createStyles(...stableArgs), [createStyles, stableArgs]),
    id,
  )
}
