import { useStableValue } from '@core/Store/Utils/useStableValue'
import { useMemo } from 'react'
import type { ThemeID } from './ThemeID'
import { type StyleFactory, useStyles } from './useStyles'

/**
 * As `useStyles`, for a sheet that also depends on values of the component:
 * `useStylesArgs(createStyles, [size, isDisabled])` with
 * `createStyles = (size, isDisabled) => ({ colors }) => StyleSheet.create({ … })`.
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
