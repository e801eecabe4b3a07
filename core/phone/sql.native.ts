import { Platform } from 'react-native';
import { deleteDatabaseAsync, openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';
import { files } from './files';
import type { Sql, SqlRunner, SqlValue } from './sql.types';
import { toSqlError } from './sqlError';
import { takeTurns } from './turns';

export type { SqlChange, SqlDatabase, SqlRow, SqlRunner, SqlValue } from './sql.types';
export { SqlError, SqlErrorCode } from './sqlError';

const alike = async <T>(work: Promise<T>): Promise<T> => {
  try {
    return await work;
  } catch (error) {
    throw toSqlError(error);
  }
};

const runnerOf = (database: SQLiteDatabase): SqlRunner => ({
  run: async (statement, values = []) => {
    const { changes, lastInsertRowId } = await alike(database.runAsync(statement, values));
    return { rowsAffected: changes, insertId: lastInsertRowId };
  },
  all: <Row>(statement: string, values: SqlValue[] = []) => alike(database.getAllAsync<Row>(statement, values)),
});

/** The library's own folder lies among the documents, which iOS shows to the user. */
const folder = async (): Promise<string | undefined> =>
  Platform.OS === 'ios' ? files.viewUri(`${files.folders.library}SQLite`) : undefined;

export const openDatabase: Sql['openDatabase'] = async fileName => {
  const database = await alike(openDatabaseAsync(fileName, undefined, await folder()));
  await alike(database.execAsync('PRAGMA foreign_keys = ON'));
  const inTurn = takeTurns();
  const runner = runnerOf(database);
  return {
    run: (statement, values) => inTurn(() => runner.run(statement, values)),
    all: (statement, values) => inTurn(() => runner.all(statement, values)),
    transaction: work =>
      inTurn(async () => {
        await database.execAsync('BEGIN');
        try {
          const result = await work(runner);
          await database.execAsync('COMMIT');
          return result;
        } catch (error) {
          // Some failures, such as a full phone, have ended the transaction already.
          await database.execAsync('ROLLBACK').catch(() => undefined);
          throw error;
        }
      }),
    close: () => inTurn(() => database.closeAsync()),
  };
};

export const removeDatabase: Sql['removeDatabase'] = async fileName => {
  try {
    await deleteDatabaseAsync(fileName, await folder());
  } catch (error) {
    // The two systems have codes of their own for it.
    if (!/not found/i.test((error as Error).message)) throw error;
  }
};
