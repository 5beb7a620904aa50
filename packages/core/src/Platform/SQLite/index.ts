import { createTurns } from '../createTurns'
import type { OpenSQLDatabase, SQLConnection } from './types'

/** The library weighs as much as all of a small app, in a browser, and only offline study needs it. */
export const openSQLDatabase: OpenSQLDatabase = async name => {
  const { openDatabaseAsync } = await import('expo-sqlite')
  const database = await openDatabaseAsync(name)
  // Phones need not rewrite a page of the file for every grade then. Browsers don't know it and go on without.
  await database.execAsync('PRAGMA journal_mode = WAL')
  // A connection is one for all, so a reader could otherwise see half of somebody's transaction.
  const inTurn = createTurns()
  const connection: SQLConnection = {
    query: (sql, ...values) => database.getAllAsync(sql, values),
    execute: sql => database.execAsync(sql),
  }

  return {
    query: (sql, ...values) => inTurn(() => connection.query(sql, ...values)),
    transaction: task =>
      inTurn(async () => {
        await connection.execute('BEGIN IMMEDIATE')
        try {
          const result = await task(connection)
          await connection.execute('COMMIT')
          return result
        } catch (error) {
          // A full disk has ended the transaction already. The first error is the one that tells why.
          await connection.execute('ROLLBACK').catch(() => undefined)
          throw error
        }
      }),
    close: () => inTurn(() => database.closeAsync()),
  }
}
