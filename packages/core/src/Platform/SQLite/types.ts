export type SQLValue = string | number | null

/** Every value is bound to its place in the text, never written into it. */
export type SQLQueries = {
  /** Gives the rows that the statement returns. */
  query<Row extends object>(sql: string, ...values: SQLValue[]): Promise<Row[]>
}

export type SQLConnection = SQLQueries & {
  /** For statements without values, several at once. */
  execute(sql: string): Promise<void>
}

export type SQLDatabase = SQLQueries & {
  /**
   * Statements that take effect together or not at all. Nobody else reads or writes meanwhile, so the task uses only
   * the connection that it is given.
   */
  transaction<Result>(task: (connection: SQLConnection) => Promise<Result>): Promise<Result>
  close(): Promise<void>
}

export type OpenSQLDatabase = (name: string) => Promise<SQLDatabase>
