/** The start of each row, followed by the end of the list. */
export function getRowTops(heights: readonly number[]): number[] {
  const tops = [0]
  for (const height of heights) tops.push((tops.at(-1) ?? 0) + height)
  return tops
}

/** The row at this height. Above and below the list, the first and the last row. */
export function findRowAt(tops: readonly number[], y: number): number {
  let low = 0
  let high = Math.max(tops.length - 2, 0)
  while (low < high) {
    const middle = Math.ceil((low + high) / 2)
    if ((tops[middle] ?? 0) <= y) low = middle
    else high = middle - 1
  }
  return low
}

/** `end` is the index after the last rendered row. */
type RowRange = { start: number; end: number }

/** Ranges change in steps of this many rows, so that scrolling seldom renders the list. */
const RANGE_STEP = 8

/** The rows to render: the visible ones and as many again above and below. */
export function getRowRange(tops: readonly number[], scrolled: number, viewHeight: number): RowRange {
  const first = findRowAt(tops, scrolled - viewHeight)
  const last = findRowAt(tops, scrolled + 2 * viewHeight)
  return {
    start: Math.floor(first / RANGE_STEP) * RANGE_STEP,
    end: Math.min(Math.ceil((last + 1) / RANGE_STEP) * RANGE_STEP, tops.length - 1),
  }
}
