/** Groups items into rows. Each row has the id of its first item. */
export const createRows = <Item extends { id: number }>(items: readonly Item[], columns: number) =>
  items.flatMap(({ id }, index) =>
    index % columns ? [] : { id, items: items.slice(index, index + columns) },
  )
