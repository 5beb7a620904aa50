/** Keeps the start of a range between two clicks. */
export type LastAddedHolder = { current?: string }

type Options = { limit: number; lastAdded: LastAddedHolder; isShiftPressed: boolean }

/** The ids between two positions, both included, in the direction from the first to the second. */
function getStretch(ids: readonly string[], from: string, to: string): string[] {
  const start = ids.indexOf(from)
  const end = ids.indexOf(to)
  if (start < 0 || end < 0) return []
  return start <= end ? ids.slice(start, end + 1) : ids.slice(end, start + 1).reverse()
}

/** The ids that a click selects. With Shift these are all from the last selected note to the clicked one. */
export function toggleRangeSelection(
  selectedIds: ReadonlySet<string>,
  clickedId: string,
  orderedIds: readonly string[],
  { limit, lastAdded, isShiftPressed }: Options,
): Set<string> {
  const next = new Set(selectedIds)
  const start = lastAdded.current
  if (isShiftPressed && start !== undefined && start !== clickedId) {
    for (const id of getStretch(orderedIds, start, clickedId)) {
      if (next.size >= limit) break
      next.add(id)
    }
  } else if (!next.delete(clickedId) && next.size < limit) {
    next.add(clickedId)
  }
  if (next.has(clickedId)) lastAdded.current = clickedId
  return next
}
