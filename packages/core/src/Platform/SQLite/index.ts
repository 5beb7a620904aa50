import { createTurns } from '@core/Utils/createTurns'
import type { OpenSQLDatabase, SQLConnection } from './types'

/** Loaded on demand: in browsers the library is as large as a small app, and only offline study needs it. */
export const openSQLDatabase: OpenSQLDatabase = async name => {
  const { openDatabaseAsync } = await import('expo-sqlite')
  const database = await openDatabaseAsync(name)
  // Saves phones from rewriting a page of the file for every grade. Browsers ignore it.
  await database.execAsync('PRAGMA journal_mode = WAL')
  // All callers share a connection, so without turns one could read another's unfinished transaction.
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
          // A full disk has already ended the transaction. Only the first error explains the failure.
          await connection.execute('ROLLBACK').catch(() => undefined)
          throw error
        }
      }),
    close: () => inTurn(() => database.closeAsync()),
  }
}
