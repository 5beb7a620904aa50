/** Where each row starts, and last where the list ends. */
export function getRowTops(heights: readonly number[]): number[] {
  const tops = [0]
  for (const height of heights) tops.push((tops.at(-1) ?? 0) + height)
  return tops
}

/** The row at a height of the list. Above and below the list it is the first and the last one. */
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

/** The first row that is drawn, and the one after the last. */
type RowRange = { start: number; end: number }

/** Ranges change by this many rows at once, so that a list that scrolls is seldom drawn. */
const RANGE_STEP = 8

/** The rows to draw: those in view and as much again above and below. */
export function getRowRange(tops: readonly number[], scrolled: number, viewHeight: number): RowRange {
  const first = findRowAt(tops, scrolled - viewHeight)
  const last = findRowAt(tops, scrolled + 2 * viewHeight)
  return {
    start: Math.floor(first / RANGE_STEP) * RANGE_STEP,
    end: Math.min(Math.ceil((last + 1) / RANGE_STEP) * RANGE_STEP, tops.length - 1),
  }
}
