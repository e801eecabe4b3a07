// Puts a capture in the place of the sensor's earlier one of its kind: both or neither, in one statement.
import type { SqlValue } from '@/core/phone/sql';
import { changeOfflineData, marks } from './database';
import type { DeviceId } from './devices';

type CaptureTable = 'device_photos' | 'device_location' | 'device_orientations';

/** Answers with the key of the new row. Only the app's own names may stand as table and columns. */
export const replaceCapture = async (
  table: CaptureTable,
  { deviceId, slug }: { deviceId: DeviceId; slug: string },
  capture: Record<string, SqlValue>,
): Promise<number> => {
  const columns = Object.keys(capture);
  const { rowsAffected, insertId } = await changeOfflineData(
    `insert into ${table}`,
    `INSERT OR REPLACE INTO ${table} (device_pk_id, ${columns.join(', ')})
     SELECT device_pk_id, ${marks(columns)} FROM devices WHERE device_id = ? AND slug = ?`,
    [...Object.values(capture), Number(deviceId), slug],
  );
  if (rowsAffected === 0 || insertId === undefined) throw new Error(`No sensor to keep a row of ${table} for`);
  return insertId;
};
