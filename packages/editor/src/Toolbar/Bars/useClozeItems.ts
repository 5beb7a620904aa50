import { useMemo } from 'react'
import type { ToolbarState } from '../../Messages/ToolbarState'

/**
 * The numbers that the cloze at the caret may take: those in use, and the next one if the cloze is new and has a higher
 * number than all others, or if another cloze has the same number.
 */
function getClozeItems(cloze: ToolbarState['cloze'] | undefined) {
  const current = Number(cloze?.number ?? 0)
  const all = cloze?.all ?? []
  const last = all.at(-1) ?? 0
  return current > last || cloze?.isShared ? [...all, last + 1] : all
}

export const useClozeItems = (state?: ToolbarState) => useMemo(() => getClozeItems(state?.cloze), [state])
