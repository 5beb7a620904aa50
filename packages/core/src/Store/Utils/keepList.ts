/** Returns the old list if the items are the same, so that nothing is computed or rendered again. */
export const keepList = <Item>(old: Item[], list: Item[]): Item[] =>
  old.length === list.length && old.every((item, index) => item === list[index]) ? old : list
