// Puts a capture in the place of the sensor's earlier one of its kind: both or neither.
import type { SqlRunner, SqlValue } from '@/core/phone/sql';
import { marks, whereDevice } from './conditions';
import { changeTogether } from './database';
import type { DeviceId } from './devices';
import { namesBeside } from './organisations';
import {
  DeviceTableKeys as Devices,
  type LocationTableKeys,
  type OrientationTableKeys,
  type PhotosTableKeys,
} from './tableKeys';

type CaptureTable = (typeof LocationTableKeys | typeof OrientationTableKeys | typeof PhotosTableKeys)['TABLE_NAME'];

interface Owner {
  deviceId: DeviceId;
  slug: string;
}

/** Answers with the key of the new row. Only the app's own names may stand as table and columns. */
export const putCapture = async (
  runner: SqlRunner,
  table: CaptureTable,
  { deviceId, slug }: Owner,
  capture: Record<string, SqlValue>,
): Promise<number> => {
  const { DEVICE_PK_ID, TABLE_NAME } = Devices;
  const columns = Object.keys(capture);
  const { rowsAffected, insertId } = await runner.run(
    `INSERT OR REPLACE INTO ${table} (${[DEVICE_PK_ID, ...columns].join(', ')})
     SELECT ${DEVICE_PK_ID}, ${marks(columns)} FROM ${TABLE_NAME} WHERE ${whereDevice}`,
    [...Object.values(capture), Number(deviceId), namesBeside(slug)],
  );
  if (rowsAffected > 0 && insertId !== undefined) return insertId;
  throw new Error(`No sensor to keep a row of ${table} for`);
};

export const replaceCapture = (
  table: CaptureTable,
  owner: Owner,
  capture: Record<string, SqlValue>,
  failure: string,
): Promise<number> => changeTogether(runner => putCapture(runner, table, owner, capture), failure);
