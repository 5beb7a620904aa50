/** A page number or a gap. */
type PageItem = { page: number; isDisabled?: boolean } | 'gap'

const range = (from: number, to: number): PageItem[] =>
  Array.from({ length: Math.max(0, to - from + 1) }, (_, index) => ({ page: from + index }))

const SHORT = 10
const SIBLINGS = 2

/** The number of pages for these items; at least one. */
export const getTotalPagesCount = (itemsCount: number, pageSize: number) =>
  Math.max(1, Math.ceil(itemsCount / pageSize))

/** The pages to offer: all if they are few, otherwise the ten at the near end, or those beside the current one. */
export function getPages(current: number, total: number): PageItem[] {
  if (total <= SHORT) return range(1, total)
  const left = Math.max(current - SIBLINGS, 1)
  const hasLeftGap = left > 2
  const hasRightGap = current <= total - 8
  const last: PageItem = { page: total, isDisabled: true }
  if (hasLeftGap && hasRightGap) {
    return [{ page: 1 }, 'gap', ...range(left, Math.min(current + SIBLINGS, total)), 'gap', last]
  }
  if (hasRightGap) return [...range(1, SHORT), 'gap', last]
  return hasLeftGap ? [{ page: 1 }, 'gap', ...range(total - SHORT + 1, total)] : range(1, total)
}
