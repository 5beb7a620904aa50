/** Keeps the first item with each id. */
export function filterDuplicatesById<Item extends { id: string | number }>(items: readonly Item[]): Item[] {
  const ids = new Set<Item['id']>()
  return items.filter(({ id }) => !ids.has(id) && ids.add(id))
}
