import { DatabaseSync, type SQLInputValue } from 'node:sqlite'

type BindValue = SQLInputValue | boolean
type Arguments = BindValue[] | [BindValue[] | Record<string, BindValue>]

const toInput = (value: BindValue): SQLInputValue => (typeof value === 'boolean' ? Number(value) : value)

const isValue = (value: unknown): value is BindValue =>
  typeof value !== 'object' || value === null || ArrayBuffer.isView(value)

/** Answers the app's calls to expo-sqlite with Node's SQLite. The databases last for one test file. */
class Database {
  private readonly sqlite = new DatabaseSync(':memory:')

  private run<Result>(method: 'run' | 'get' | 'all', sql: string, args: Arguments): Result {
    const statement = this.sqlite.prepare(sql)
    const [first] = args
    if (first !== undefined && !isValue(first) && !Array.isArray(first)) {
      const named = Object.entries(first).map(([name, value]) => [name, toInput(value)])
      return statement[method](Object.fromEntries(named)) as Result
    }
    const values = (Array.isArray(first) ? first : args).filter(isValue).map(toInput)
    return statement[method](...values) as Result
  }

  async execAsync(sql: string) {
    this.sqlite.exec(sql)
  }
  async runAsync(sql: string, ...args: Arguments) {
    const { lastInsertRowid, changes } = this.run<{ lastInsertRowid: number; changes: number }>(
      'run',
      sql,
      args,
    )
    return { lastInsertRowId: lastInsertRowid, changes }
  }
  async getFirstAsync<Row extends object>(sql: string, ...args: Arguments): Promise<Row | null> {
    const row = this.run<Row | undefined>('get', sql, args)
    return row ? { ...row } : null
  }
  async getAllAsync<Row extends object>(sql: string, ...args: Arguments): Promise<Row[]> {
    return this.run<Row[]>('all', sql, args).map(row => ({ ...row }))
  }
  async *getEachAsync<Row extends object>(sql: string, ...args: Arguments) {
    yield* await this.getAllAsync<Row>(sql, ...args)
  }
  async withTransactionAsync(task: () => Promise<void>) {
    this.sqlite.exec('BEGIN')
    try {
      await task()
      this.sqlite.exec('COMMIT')
    } catch (error) {
      this.sqlite.exec('ROLLBACK')
      throw error
    }
  }
  withExclusiveTransactionAsync(task: (transaction: Database) => Promise<void>) {
    return this.withTransactionAsync(() => task(this))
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

export async function deleteDatabaseAsync(name: string) {
  databases.delete(name)
}
