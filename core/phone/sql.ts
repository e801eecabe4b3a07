import type { Database } from 'sql.js';
import { openBlobTable } from './blobTable';
import type { Sql, SqlChange, SqlDatabase, SqlRunner, SqlValue } from './sql.types';
import { SqlError, SqlErrorCode, toSqlError } from './sqlError';
import { takeTurns } from './turns';

export type { SqlChange, SqlDatabase, SqlRow, SqlRunner, SqlValue } from './sql.types';
export { SqlError, SqlErrorCode } from './sqlError';

type Turns = ReturnType<typeof takeTurns>;

const saved = openBlobTable('databases');

const runnerOf = (database: Database): SqlRunner => ({
  run: async (statement, values = []): Promise<SqlChange> => {
    try {
      database.run(statement, values);
      const rowsAffected = database.getRowsModified();
      const insertId = database.exec('SELECT last_insert_rowid()')[0]?.values[0]?.[0];
      return { rowsAffected, insertId: Number(insertId) };
    } catch (error) {
      throw toSqlError(error);
    }
  },
  all: async <Row>(text: string, values: SqlValue[] = []): Promise<Row[]> => {
    try {
      const statement = database.prepare(text, values);
      const rows: Row[] = [];
      while (statement.step()) rows.push(statement.getAsObject() as Row);
      statement.free();
      return rows;
    } catch (error) {
      throw toSqlError(error);
    }
  },
});

/** The engine weighs a megabyte: it comes when somebody needs it. */
const load = async (fileName: string): Promise<Database> => {
  const [{ default: initSqlJs }, blob] = await Promise.all([
    import('sql.js/dist/sql-wasm-inline.js'),
    saved.get(fileName),
  ]);
  const engine = await initSqlJs();
  return new engine.Database(blob && new Uint8Array(await blob.arrayBuffer()));
};

/** A page that is just going away still holds its files for a moment. */
const patienceMs = 3000;

/** Two windows that wrote the same file would undo each other's rows: the first one keeps it until it closes it. */
const claim = async (fileName: string): Promise<() => void> => {
  if (typeof navigator === 'undefined' || !navigator.locks) return () => undefined;
  const signal = AbortSignal.timeout(patienceMs);
  return new Promise((resolve, reject) => {
    navigator.locks
      .request(`database ${fileName}`, { signal }, () => new Promise<void>(release => resolve(release)))
      .catch(() => reject(new SqlError(`${fileName} is open in another window`, SqlErrorCode.other)));
  });
};

const watchForeignKeys = (database: Database): unknown => database.run('PRAGMA foreign_keys = ON');

/** Saves the whole file, once for all who wait for it at the same time. */
const saverOf = (database: Database, fileName: string, inTurn: Turns) => {
  const inWritingOrder = takeTurns();
  let planned: Promise<void> | undefined;
  const copyOut = async (): Promise<Blob> => {
    planned = undefined;
    const bytes = new Uint8Array(database.export());
    // The engine reopens its file to hand the bytes out, and no longer watches foreign keys then.
    watchForeignKeys(database);
    return new Blob([bytes]);
  };
  const save = async (): Promise<void> => {
    const copy = inTurn(copyOut);
    await inWritingOrder(async () => saved.put(fileName, await copy));
  };
  return (): Promise<void> => (planned ??= save());
};

/** Whoever changes something is answered when it is on disk: the page may be gone a moment later. */
export const openDatabase: Sql['openDatabase'] = async fileName => {
  const release = await claim(fileName);
  const database = await load(fileName).catch((error: unknown) => {
    release();
    throw toSqlError(error);
  });
  watchForeignKeys(database);
  const inTurn = takeTurns();
  const runner = runnerOf(database);
  const save = saverOf(database, fileName, inTurn);
  const change = async <T>(work: () => Promise<T>): Promise<T> => {
    const result = await inTurn(work);
    await save();
    return result;
  };

  const opened: SqlDatabase = {
    run: (statement, values) => change(() => runner.run(statement, values)),
    all: (statement, values) => inTurn(() => runner.all(statement, values)),
    transaction: work =>
      change(async () => {
        database.run('BEGIN');
        try {
          const result = await work(runner);
          database.run('COMMIT');
          return result;
        } catch (error) {
          database.run('ROLLBACK');
          throw error;
        }
      }),
    close: async () => {
      await save();
      await inTurn(async () => database.close());
      release();
    },
  };
  return opened;
};

export const removeDatabase: Sql['removeDatabase'] = fileName => saved.remove(fileName);
