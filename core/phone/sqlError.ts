// One kind of failure for all engines, which name the same trouble in their own ways.

/** The engine's numbers that callers tell apart. */
export const SqlErrorCode = { unique: 2067, constraint: 19, other: 0 } as const;

export class SqlError extends Error {
  constructor(
    message: string,
    readonly code: number,
  ) {
    super(message);
    this.name = 'SqlError';
  }
}

const codeOf = (message: string): number => {
  if (/UNIQUE constraint failed/i.test(message)) return SqlErrorCode.unique;
  return /constraint failed/i.test(message) ? SqlErrorCode.constraint : SqlErrorCode.other;
};

export const toSqlError = (error: unknown): SqlError => {
  if (error instanceof SqlError) return error;
  const message = error instanceof Error ? error.message : String(error);
  return new SqlError(message, codeOf(message));
};
