/**
 * The old list when the new one has the very same items. What did not change keeps its identity, so that nothing is
 * calculated or drawn again for it.
 */
export const keepList = <Item>(old: Item[], list: Item[]): Item[] =>
  old.length === list.length && old.every((item, index) => item === list[index]) ? old : list
