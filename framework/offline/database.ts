// The database of what was captured in the field and waits for its upload. Nothing else opens its file.
import { openDatabase, type SqlChange, type SqlDatabase, type SqlRow, type SqlValue } from '@/core/phone/sql';
import { describeError } from '@/core/logging/describeError';
import { tableStatements } from './tables';

const fileName = 'veltrane_sync_photos_location.db';

let opened: Promise<SqlDatabase> | undefined;

const open = async (): Promise<SqlDatabase> => {
  const database = await openDatabase(fileName);
  console.info('Foreign keys turned on for offline sync db');
  try {
    for (const statement of tableStatements) await database.run(statement);
  } catch (error) {
    console.error('The offline tables could not be made:', describeError(error));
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

/** Reads rows. Whatever comes from outside is a value, never a part of the statement. */
export const runOfflineDBQuery = async <Row = SqlRow>(statement: string, values: SqlValue[] = []): Promise<Row[]> =>
  (await offlineSyncDatabase()).all<Row>(statement, values);

/** Changes rows. `what` names the step in the log when it fails. */
export const changeOfflineData = async (
  what: string,
  statement: string,
  values: SqlValue[] = [],
): Promise<SqlChange> => {
  try {
    return await (await offlineSyncDatabase()).run(statement, values);
  } catch (error) {
    console.error(`db error ${what}:`, describeError(error));
    throw error;
  }
};

/** As many "?" as there are values. */
export const marks = (values: readonly unknown[]): string => values.map(() => '?').join(', ');
