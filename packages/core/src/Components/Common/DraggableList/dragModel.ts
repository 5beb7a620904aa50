import { clamp } from '@core/Store/Utils/clamp'
import { findRowAt } from './rowGeometry'

/** Where a dragged row lands: in front of a row, or of the list's end, or inside of a row. */
export type Drop = { type: 'before' | 'into'; index: number }

type DropRules = {
  /** The first and the last of the rows with which the dragged one may change places. */
  first: number
  last: number
  checkCanGoInto: (index: number) => boolean
}

export function getDrop(tops: readonly number[], y: number, rules: DropRules): Drop {
  const index = findRowAt(tops, y)
  if (rules.checkCanGoInto(index)) return { type: 'into', index }
  const top = tops[index] ?? 0
  const middle = (top + (tops[index + 1] ?? top)) / 2
  const before = y < middle ? index : index + 1
  return { type: 'before', index: clamp(before, rules.first, rules.last + 1) }
}

/** The place of the row among all after it was taken out and put in again. */
export const getNewIndex = (from: number, before: number): number => (before > from ? before - 1 : before)

/** Near its upper and lower edge the list scrolls by itself. */
const SCROLL_EDGE = 72
const MAX_SCROLL_STEP = 14

/** By how many points the list scrolls with the next frame, faster towards its edges. */
export function getScrollStep(y: number, viewHeight: number): number {
  const edge = Math.min(SCROLL_EDGE, viewHeight / 4)
  const depth = Math.max(y - (viewHeight - edge), 0) - Math.max(edge - y, 0)
  return Math.round(clamp(depth / edge, -1, 1) * MAX_SCROLL_STEP)
}
