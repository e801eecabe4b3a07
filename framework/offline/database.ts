// The database of what was captured in the field and waits for its upload. Nothing else opens its file.
import {
  openDatabase,
  type SqlChange,
  type SqlDatabase,
  type SqlRow,
  type SqlRunner,
  type SqlValue,
} from '@/core/phone/sql';
import { describeError } from '@/core/logging/describeError';
import { createTables } from './tables';

const fileName = 'veltrane_sync_photos_location.db';

let opened: Promise<SqlDatabase> | undefined;

const open = async (): Promise<SqlDatabase> => {
  const database = await openDatabase(fileName);
  console.info('Foreign keys turned on for offline sync db');
  try {
    await createTables(database);
  } catch (error) {
    await database.close();
    throw error;
  }
  return database;
};

/** Whoever comes first opens it, so that nobody finds a table missing; after a failure the next one tries again. */
const offlineSyncDatabase = (): Promise<SqlDatabase> => {
  opened ??= open().catch((error: unknown) => {
    opened = undefined;
    throw error;
  });
  return opened;
};

export const createAllOfflineDatabaseTables = async (): Promise<void> => {
  await offlineSyncDatabase();
};

/** Reads rows. Whatever comes from outside is a value, never a part of the statement, and so stays out of the log. */
export const runOfflineDBQuery = async <Row = SqlRow>(statement: string, values: SqlValue[] = []): Promise<Row[]> => {
  console.debug('runOfflineDBQuery query: ', statement);
  const rows = await (await offlineSyncDatabase()).all<Row>(statement, values);
  console.debug('runOfflineDBQuery results: ', rows.length);
  return rows;
};

/** What the log says of a change. */
interface ChangeTexts {
  failure: string;
  success?: string;
}

export const changeOfflineData = async (
  statement: string,
  values: SqlValue[],
  { failure, success }: ChangeTexts,
): Promise<SqlChange> => {
  try {
    const change = await (await offlineSyncDatabase()).run(statement, values);
    if (success) console.debug(success);
    return change;
  } catch (error) {
    console.error(failure, describeError(error));
    throw error;
  }
};

/** All statements of the work or none. */
export const changeTogether = async <T>(work: (runner: SqlRunner) => Promise<T>, failure: string): Promise<T> => {
  try {
    return await (await offlineSyncDatabase()).transaction(work);
  } catch (error) {
    console.error(failure, describeError(error));
    throw error;
  }
};
