/** A copy with one item moved. `toIndex` counts without that item. */
export function moveArrayItem<Item>(list: readonly Item[], fromIndex: number, toIndex: number): Item[] {
  const result = [...list]
  const item = result[fromIndex]
  if (item === undefined) return result
  result.splice(fromIndex, 1)
  result.splice(toIndex, 0, item)
  return result
}
