import { isNoneOf, joinConditions } from './conditions';
import { changeOfflineData, runOfflineDBQuery } from './database';
import type { DeviceId } from './devices';
import { DeviceBatteryReplacementTableKeys as Batteries } from './tableKeys';

export interface MarkOfflineBatteryReplaceData {
  device_pk_id: number;
  device_id: number;
  slug: string;
}

const { TABLE_NAME, DEVICE_PK_ID, DEVICE_ID, SLUG } = Batteries;

/** Keeps one row for each sensor, however often its battery is reported before the upload. */
export const insertBatteryReplacementDevice = async (deviceId: DeviceId, slug: string): Promise<void> => {
  await changeOfflineData(
    `INSERT INTO ${TABLE_NAME} (${DEVICE_ID}, ${SLUG}) VALUES (?, ?) ON CONFLICT (${DEVICE_ID}, ${SLUG}) DO NOTHING`,
    [Number(deviceId), slug],
    { failure: 'batt. replace db error insertDevice: ', success: 'batt. replace insertDevice success' },
  );
};

/** The newest one, but for those passed over. */
export const getLastInsertedBatteryReplacementDevice = async (
  passedOver: readonly number[] = [],
): Promise<MarkOfflineBatteryReplaceData | undefined> => {
  const { where, values } = joinConditions([isNoneOf(DEVICE_PK_ID, passedOver)]);
  const rows = await runOfflineDBQuery<MarkOfflineBatteryReplaceData>(
    `SELECT * FROM ${TABLE_NAME} WHERE ${where} ORDER BY ${DEVICE_PK_ID} DESC LIMIT 1`,
    values,
  );
  console.debug('last inserted device: ', rows[0]?.device_id);
  return rows[0];
};

export const deleteBatteryReplacementDevice = async (key: number): Promise<void> => {
  await changeOfflineData(`DELETE FROM ${TABLE_NAME} WHERE ${DEVICE_PK_ID} = ?`, [key], {
    failure: 'db error batt. replace deleteDevices: ',
    success: 'deleteDevices for batt. replace success',
  });
};
