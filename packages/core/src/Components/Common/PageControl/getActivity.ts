/** How far a dot is lit, from 0 to 1, while a pager stands at a fractional position. */
export function getActivity(index: number, pages: number, position: number): number {
  'worklet'
  // A looping pager continues past its last page to the first dot.
  const center = index === 0 && position > pages - 1 ? pages : index
  return Math.max(0, 1 - Math.abs(position - center))
}
