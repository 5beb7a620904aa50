/** The position of a review among the loaded ones. */
export type ReviewHistoryCellType = 'single' | 'head' | 'middle' | 'tail'

export function getReviewHistoryCellType(index: number, total: number): ReviewHistoryCellType {
  if (total === 1) return 'single'
  if (index === 0) return 'head'
  return index === total - 1 ? 'tail' : 'middle'
}
