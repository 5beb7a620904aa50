import { DatabaseSync, type SQLInputValue } from 'node:sqlite'

/** Answers the app's calls to expo-sqlite with Node's SQLite. The databases last for one test file. */
class Database {
  private readonly sqlite = new DatabaseSync(':memory:')

  async execAsync(sql: string) {
    this.sqlite.exec(sql)
  }
  async getAllAsync(sql: string, values: SQLInputValue[]) {
    return this.sqlite
      .prepare(sql)
      .all(...values)
      .map(row => ({ ...row }))
  }
  /** The data stays for the next opening, as on a device. */
  async closeAsync() {}
}

const databases = new Map<string, Database>()

export async function openDatabaseAsync(name: string) {
  const database = databases.get(name) ?? new Database()
  databases.set(name, database)
  return database
}
