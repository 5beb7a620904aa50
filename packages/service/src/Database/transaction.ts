import type { DatabaseSync } from 'node:sqlite'

/** Runs a synchronous step whole or not at all. Requests have their own (see `takeTurn`): this is for jobs. */
export function transaction<Result>(db: DatabaseSync, step: () => Result): Result {
  if (db.isTransaction) return step()
  db.exec('BEGIN IMMEDIATE')
  try {
    const result = step()
    db.exec('COMMIT')
    return result
  } catch (error) {
    if (db.isTransaction) db.exec('ROLLBACK')
    throw error
  }
}
