/** Keeps the last item with each id. */
export const indexById = <Item extends { id: number }>(items: readonly Item[]): Map<Item['id'], Item> =>
  new Map(items.map(item => [item.id, item]))
