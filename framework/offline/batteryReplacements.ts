import { changeOfflineData, marks, runOfflineDBQuery } from './database';
import type { DeviceId } from './devices';

export interface MarkOfflineBatteryReplaceData {
  device_pk_id: number;
  device_id: number;
  slug: string;
}

/** Noted once, however often it is saved before the cloud hears of it. */
export const insertBatteryReplacementDevice = async (deviceId: DeviceId, slug: string): Promise<void> => {
  await changeOfflineData(
    'batt. replace insertDevice',
    'INSERT INTO device_battery_replacement (device_id, slug) VALUES (?, ?) ON CONFLICT (device_id, slug) DO NOTHING',
    [Number(deviceId), slug],
  );
};

/** The newest one, but for those passed over. */
export const getLastInsertedBatteryReplacementDevice = async (
  passedOver: readonly number[] = [],
): Promise<MarkOfflineBatteryReplaceData | undefined> => {
  const rows = await runOfflineDBQuery<MarkOfflineBatteryReplaceData>(
    `SELECT * FROM device_battery_replacement WHERE device_pk_id NOT IN (${marks(passedOver)})
     ORDER BY device_pk_id DESC LIMIT 1`,
    [...passedOver],
  );
  return rows[0];
};

export const deleteBatteryReplacementDevice = async (key: number): Promise<void> => {
  await changeOfflineData(
    'batt. replace deleteDevices',
    'DELETE FROM device_battery_replacement WHERE device_pk_id = ?',
    [key],
  );
};
