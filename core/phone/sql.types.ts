export type SqlValue = string | number | null;
export type SqlRow = Record<string, SqlValue>;

export interface SqlChange {
  rowsAffected: number;
  insertId?: number;
}

export interface SqlRunner {
  /** One statement that changes something. Failures are always an `SqlError`. */
  run(statement: string, values?: SqlValue[]): Promise<SqlChange>;
  /** Rows as records keyed by column name. */
  all<Row = SqlRow>(statement: string, values?: SqlValue[]): Promise<Row[]>;
}

export interface SqlDatabase extends SqlRunner {
  /** All statements of the work or none: a failure of the work rolls back and is passed on. One runs at a time. */
  transaction<T>(work: (runner: SqlRunner) => Promise<T>): Promise<T>;
  close(): Promise<void>;
}

export interface Sql {
  /** Opens or creates the file. Foreign keys are watched on every connection. */
  openDatabase(fileName: string): Promise<SqlDatabase>;
  /** Deletes a closed database. */
  removeDatabase(fileName: string): Promise<void>;
}
