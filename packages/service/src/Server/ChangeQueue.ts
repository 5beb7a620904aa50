export type ChangeQueue = <Result>(change: () => Promise<Result> | Result) => Promise<Result>

/** Runs changes one after the other, so that no two of them share a transaction on the one connection. */
export function createChangeQueue(): ChangeQueue {
  let last: Promise<unknown> = Promise.resolve()
  return change => {
    const result = last.then(change)
    last = result.catch(() => undefined)
    return result
  }
}
