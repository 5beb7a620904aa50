/** Other requests are answered between two steps. */
const STEP_MS = 10

/** Works on a few items at a time, for some milliseconds. Returns those that are left. */
export function workOnSome<Item>(
  items: readonly Item[],
  atOnce: number,
  work: (some: readonly Item[]) => void,
): readonly Item[] {
  const end = performance.now() + STEP_MS
  let done = 0
  do {
    work(items.slice(done, done + atOnce))
    done += atOnce
  } while (done < items.length && performance.now() < end)
  return items.slice(done)
}
