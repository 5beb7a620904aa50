export type SQLValue = string | number | null

/** Values are always bound to placeholders, never inserted into the SQL text. */
export type SQLQueries = {
  /** Returns the rows of the statement. */
  query<Row extends object>(sql: string, ...values: SQLValue[]): Promise<Row[]>
}

export type SQLConnection = SQLQueries & {
  /** Runs one or more statements without values. */
  execute(sql: string): Promise<void>
}

export type SQLDatabase = SQLQueries & {
  /**
   * Runs statements that take effect together or not at all. Other reads and writes wait, so the task must use only the
   * given connection.
   */
  transaction<Result>(task: (connection: SQLConnection) => Promise<Result>): Promise<Result>
  close(): Promise<void>
}

export type OpenSQLDatabase = (name: string) => Promise<SQLDatabase>
