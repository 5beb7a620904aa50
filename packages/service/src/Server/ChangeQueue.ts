import type { DatabaseSync } from 'node:sqlite'
import { setImmediate } from 'node:timers/promises'

/** Only a change gets the connection that writes, and only for its turn. */
export type ChangeQueue = <Result>(change: (db: DatabaseSync) => Promise<Result> | Result) => Promise<Result>

/** Runs changes one after the other, so that no two of them share a transaction on the one connection. */
export function createChangeQueue(db: DatabaseSync): ChangeQueue {
  let last: Promise<unknown> = Promise.resolve()
  return change => {
    const result = last.then(() => change(db))
    // Requests that only read are answered before the next change.
    last = result.catch(() => undefined).then(() => setImmediate())
    return result
  }
}
