/**
 * Other requests are answered between two steps. Their length counts, and not the number of notes: one takes longer the
 * more members study its deck.
 */
export const STEP_MS = 10

/** Works on a few items at a time, for some milliseconds. Returns those that are left. */
export function workOnSome<Item>(
  items: readonly Item[],
  atOnce: number,
  work: (some: Item[]) => void,
): Item[] {
  const end = performance.now() + STEP_MS
  let done = 0
  do {
    work(items.slice(done, done + atOnce))
    done += atOnce
  } while (done < items.length && performance.now() < end)
  return items.slice(done)
}
