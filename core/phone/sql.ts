import type { Database } from 'sql.js';
import initSqlJs from 'sql.js/dist/sql-wasm-inline.js';
import { openBlobTable } from './blobTable';
import type { Sql, SqlChange, SqlDatabase, SqlRunner, SqlValue } from './sql.types';
import { toSqlError } from './sqlError';
import { takeTurns } from './turns';

export type { SqlChange, SqlDatabase, SqlRow, SqlRunner, SqlValue } from './sql.types';
export { SqlError, SqlErrorCode } from './sqlError';

const saved = openBlobTable('databases');
const saveDelayMs = 100;

const runnerOf = (database: Database, onChange: () => void): SqlRunner => ({
  run: async (statement, values = []): Promise<SqlChange> => {
    try {
      database.run(statement, values);
      const rowsAffected = database.getRowsModified();
      const insertId = database.exec('SELECT last_insert_rowid()')[0]?.values[0]?.[0];
      onChange();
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

const readSaved = async (fileName: string): Promise<Uint8Array | undefined> => {
  const blob = await saved.get(fileName);
  return blob && new Uint8Array(await blob.arrayBuffer());
};

export const openDatabase: Sql['openDatabase'] = async fileName => {
  const engine = await initSqlJs();
  const database = new engine.Database(await readSaved(fileName));
  const watchForeignKeys = (): unknown => database.run('PRAGMA foreign_keys = ON');
  watchForeignKeys();

  const inTurn = takeTurns();
  let pending: ReturnType<typeof setTimeout> | undefined;
  const save = async (): Promise<void> => {
    clearTimeout(pending);
    pending = undefined;
    const bytes = new Uint8Array(database.export());
    // The engine reopens its file to hand the bytes out, and no longer watches foreign keys then.
    watchForeignKeys();
    await saved.put(fileName, new Blob([bytes]));
  };
  const saveSoon = (): void => {
    pending ??= setTimeout(() => void inTurn(save), saveDelayMs);
  };

  const runner = runnerOf(database, saveSoon);
  const opened: SqlDatabase = {
    run: (statement, values) => inTurn(() => runner.run(statement, values)),
    all: (statement, values) => inTurn(() => runner.all(statement, values)),
    transaction: work =>
      inTurn(async () => {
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
    close: () =>
      inTurn(async () => {
        if (pending) await save();
        database.close();
      }),
  };
  return opened;
};

export const removeDatabase: Sql['removeDatabase'] = fileName => saved.remove(fileName);
