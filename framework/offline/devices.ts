// The sensors that something was captured for. A sensor is known by its id and its organisation together.
import { changeOfflineData, runOfflineDBQuery } from './database';
import {
  DeviceTableKeys as Devices,
  LocationTableKeys as Locations,
  OrientationTableKeys as Orientations,
  PhotosTableKeys as Photos,
} from './tableKeys';
import type { OfflineDevicePriority } from './vocabulary';

export type DeviceId = number | string;

interface OfflineDevice {
  device_pk_id: number;
  device_id: number;
  serial_number: string;
  org_uuid: string;
  slug: string;
  priority: OfflineDevicePriority;
}

const isDevice = `${Devices.DEVICE_ID} = ? AND ${Devices.SLUG} = ?`;

/** Takes the id and the slug as values. */
export const whereDevice = `${Devices.DEVICE_PK_ID} =
  (SELECT ${Devices.DEVICE_PK_ID} FROM ${Devices.TABLE_NAME} WHERE ${isDevice})`;

/** A sensor that is already stored keeps its row unchanged, including its priority. */
export const insertDevice = async (
  deviceId: DeviceId,
  serialNumber: string,
  orgUUID: string,
  slug: string,
  priority: OfflineDevicePriority,
): Promise<void> => {
  const { DEVICE_ID, SERIAL_NUMBER, ORG_UUID, SLUG, PRIORITY } = Devices;
  await changeOfflineData(
    `INSERT INTO ${Devices.TABLE_NAME} (${[DEVICE_ID, SERIAL_NUMBER, ORG_UUID, SLUG, PRIORITY].join(', ')})
     VALUES (?, ?, ?, ?, ?) ON CONFLICT (${DEVICE_ID}, ${SLUG}) DO NOTHING`,
    [Number(deviceId), serialNumber, orgUUID, slug, priority],
    { failure: 'db error insertDevice: ', success: 'insertDevice success' },
  );
};

export const getDevice = (deviceId: DeviceId, slug: string): Promise<OfflineDevice[]> =>
  runOfflineDBQuery(`SELECT * FROM ${Devices.TABLE_NAME} WHERE ${isDevice}`, [Number(deviceId), slug]);

/** The keys of the sensors that have photos, locations and orientations, a statement each. */
const ownersOf = [Photos, Locations, Orientations].map(
  ({ DEVICE_PK_ID, TABLE_NAME }) => `SELECT ${DEVICE_PK_ID} FROM ${TABLE_NAME}`,
);

/** Everything that hangs on a sensor goes with it, so it stays as long as anything does. */
export const deleteDeviceWithoutCaptures = async (deviceId: DeviceId, slug: string): Promise<void> => {
  await changeOfflineData(
    `DELETE FROM ${Devices.TABLE_NAME} WHERE ${isDevice}
     AND ${Devices.DEVICE_PK_ID} NOT IN (${ownersOf.join(' UNION ')})`,
    [Number(deviceId), slug],
    { failure: 'db error deleteDevice: ', success: 'deleteDevice success' },
  );
};

/** Sensors whose captures have all arrived. In one statement: a photo taken meanwhile must not go with them. */
export const deleteSyncedDevices = async (): Promise<void> => {
  const [photos, locations] = ownersOf;
  const waiting = ownersOf.map(owners => `${owners} WHERE ${Photos.STATUS} IS NOT 'COMPLETED'`);
  await changeOfflineData(
    `DELETE FROM ${Devices.TABLE_NAME} WHERE ${Devices.DEVICE_PK_ID} IN (${photos} INTERSECT ${locations})
     AND ${Devices.DEVICE_PK_ID} NOT IN (${waiting.join(' UNION ')})`,
    [],
    { failure: 'db error deleteSyncedDevices: ', success: 'deleteSyncedDevices success' },
  );
};
