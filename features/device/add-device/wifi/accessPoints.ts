// Passwords of networks that the installer wants kept on this phone. Their key lies in the phone's protected storage.
import { describeError } from '@/core/logging/describeError';
import { decrypt, encrypt } from '@/core/phone/cipher';
import { keptKey } from '@/core/phone/keptKey';
import { openDatabase, type SqlDatabase } from '@/core/phone/sql';

const fileName = 'veltrane_ap.db';

export interface AccessPoint {
  ap_name: string;
  pwd: string;
}

let opened: Promise<SqlDatabase> | undefined;

const database = (): Promise<SqlDatabase> =>
  (opened ??= openDatabase(fileName).catch((error: unknown) => {
    opened = undefined;
    throw error;
  }));

const secretKey = keptKey('ACCESS_POINT_KEY');

export const createAPTable = async (): Promise<void> => {
  const statement = 'create table if not exists access_points (ap_name text not null unique, pwd text);';
  await (await database()).transaction(runner => runner.run(statement));
};

const noteFailure = (error: unknown) => console.warn('Remembered networks:', describeError(error));

const insert = async (name: string, password: string) => {
  await createAPTable();
  if (name.trim() === '') return;
  console.info('>>> Inserting : ap_name and pwd');
  const encrypted = await encrypt(password, await secretKey());
  await (await database()).run('INSERT or REPLACE into access_points (ap_name, pwd) values (?, ?)', [name, encrypted]);
};

const remove = async (name: string) => {
  await createAPTable();
  console.info('>>> Deleting ap_name');
  await (await database()).run('DELETE FROM access_points WHERE ap_name = ?', [name]);
};

/** Returns at once; nobody waits for it. */
export const insertAP = (name: string, password: string): void => void insert(name, password).catch(noteFailure);
export const deleteAP = (name: string): void => void remove(name).catch(noteFailure);

export const getAPNamePwd = async (): Promise<AccessPoint[]> => {
  await createAPTable();
  const rows = await (await database()).all<AccessPoint>('select * from access_points');
  if (rows.length === 0) return [];
  const secret = await secretKey();
  // A password that another key encrypted, as after a restored backup, is as good as none.
  const read = rows.map(async ({ ap_name, pwd }) => ({ ap_name, pwd: await decrypt(pwd, secret) }));
  return (await Promise.allSettled(read)).flatMap(row => (row.status === 'fulfilled' ? [row.value] : []));
};
