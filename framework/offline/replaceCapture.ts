// Puts a capture in the place of the sensor's earlier one of its kind: both or neither, in one statement.
import type { SqlValue } from '@/core/phone/sql';
import { marks } from './conditions';
import { changeOfflineData } from './database';
import type { DeviceId } from './devices';
import {
  DeviceTableKeys as Devices,
  type LocationTableKeys,
  type OrientationTableKeys,
  type PhotosTableKeys,
} from './tableKeys';

type CaptureTable = (typeof LocationTableKeys | typeof OrientationTableKeys | typeof PhotosTableKeys)['TABLE_NAME'];

/** Answers with the key of the new row. Only the app's own names may stand as table and columns. */
export const replaceCapture = async (
  table: CaptureTable,
  { deviceId, slug }: { deviceId: DeviceId; slug: string },
  capture: Record<string, SqlValue>,
  failure: string,
): Promise<number> => {
  const { DEVICE_PK_ID, DEVICE_ID, SLUG, TABLE_NAME } = Devices;
  const columns = Object.keys(capture);
  const { rowsAffected, insertId } = await changeOfflineData(
    `INSERT OR REPLACE INTO ${table} (${[DEVICE_PK_ID, ...columns].join(', ')})
     SELECT ${DEVICE_PK_ID}, ${marks(columns)} FROM ${TABLE_NAME} WHERE ${DEVICE_ID} = ? AND ${SLUG} = ?`,
    [...Object.values(capture), Number(deviceId), slug],
    { failure },
  );
  if (rowsAffected > 0 && insertId !== undefined) return insertId;
  const problem = `No sensor to keep a row of ${table} for`;
  console.error(failure, problem);
  throw new Error(problem);
};
