/** A new list with one item moved; `toIndex` counts in the list without it. */
export function moveArrayItem<Item>(list: readonly Item[], fromIndex: number, toIndex: number): Item[] {
  const result = [...list]
  const item = result[fromIndex]
  if (item === undefined) return result
  result.splice(fromIndex, 1)
  result.splice(toIndex, 0, item)
  return result
}
