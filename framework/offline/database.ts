// The databases of what was captured in the field and waits for its upload, one for each account. Nothing else opens their
// files.
import {
  openDatabase,
  type SqlChange,
  type SqlDatabase,
  type SqlRow,
  type SqlRunner,
  type SqlValue,
} from '@/core/phone/sql';
import { describeError } from '@/core/logging/describeError';
import { ownAccount } from './account';
import { placeOf } from './places';
import { reserveRoom, withRoom } from './reserve';
import { createTables } from './tables';
import { noteWaiting } from './waiting';

const opened = new Map<string, Promise<SqlDatabase>>();

const open = async (account: string): Promise<SqlDatabase> => {
  const { fileName } = await placeOf(account);
  const database = await openDatabase(fileName);
  console.info('Foreign keys turned on for offline sync db');
  try {
    await withRoom(() => createTables(database));
  } catch (error) {
    await database.close();
    throw error;
  }
  await noteWaiting(account, database);
  await reserveRoom();
  return database;
};

/** Whoever comes first opens it, so that nobody finds a table missing; after a failure the next one tries again. */
export const databaseOf = (account: string): Promise<SqlDatabase> => {
  const known = opened.get(account);
  if (known) return known;
  const opening = open(account).catch((error: unknown) => {
    opened.delete(account);
    throw error;
  });
  opened.set(account, opening);
  return opening;
};

export const createAllOfflineDatabaseTables = async (): Promise<void> => {
  await databaseOf(await ownAccount());
};

const change = async <T>(work: (database: SqlDatabase) => Promise<T>): Promise<T> => {
  const account = await ownAccount();
  const database = await databaseOf(account);
  const result = await withRoom(() => work(database));
  await noteWaiting(account, database);
  return result;
};

/** Reads rows. Whatever comes from outside is a value, never a part of the statement, and so stays out of the log. */
export const runOfflineDBQuery = async <Row = SqlRow>(statement: string, values: SqlValue[] = []): Promise<Row[]> => {
  console.debug('runOfflineDBQuery query: ', statement);
  const database = await databaseOf(await ownAccount());
  const rows = await database.all<Row>(statement, values);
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
    const result = await change(database => database.run(statement, values));
    if (success) console.debug(success);
    return result;
  } catch (error) {
    console.error(failure, describeError(error));
    throw error;
  }
};

/** All statements of the work or none. */
export const changeTogether = async <T>(work: (runner: SqlRunner) => Promise<T>, failure: string): Promise<T> => {
  try {
    return await change(database => database.transaction(work));
  } catch (error) {
    console.error(failure, describeError(error));
    throw error;
  }
};
