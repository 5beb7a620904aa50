import { DatabaseSync, type SQLInputValue, type StatementSync } from 'node:sqlite'

type Values = Record<string, SQLInputValue>

/** The phone's SQLite, replaced by that of Node. It holds the cards for offline study and the grades to be sent. */
export function createDatabaseModule() {
  const databases = new Map<string, DatabaseSync>()

  class NativeStatement {
    private statement?: StatementSync
    private rows: unknown[] = []
    prepare(database: DatabaseSync, sql: string) {
      this.statement = database.prepare(sql)
      this.statement.setReturnArrays(true)
    }
    /** Unnamed values are numbered from 0. Large ones are passed apart from the others. */
    async runAsync(_database: NativeDatabase, values: Values, largeValues: Values, isNumbered: boolean) {
      const all = { ...values, ...largeValues }
      this.rows = (isNumbered ? this.statement?.all(...Object.values(all)) : this.statement?.all(all)) ?? []
      return { lastInsertRowId: 0, changes: 0, firstRowValues: this.rows.shift() ?? [] }
    }
    /** The rows after the first. */
    getAllAsync = async () => this.rows
    getColumnNamesAsync = async () => this.statement?.columns().map(({ name }) => name)
    async finalizeAsync() {}
  }

  class NativeDatabase {
    private readonly database: DatabaseSync
    constructor(path: string) {
      this.database = databases.get(path) ?? new DatabaseSync(':memory:')
      databases.set(path, this.database)
    }
    async initAsync() {}
    /** The data stays for the next time that the database is opened. */
    async closeAsync() {}
    execAsync = async (sql: string) => this.database.exec(sql)
    prepareAsync = async (statement: NativeStatement, sql: string) => statement.prepare(this.database, sql)
  }

  return {
    defaultDatabaseDirectory: 'databases',
    ensureDatabasePathExistsAsync: async () => undefined,
    NativeDatabase,
    NativeStatement,
  }
}
