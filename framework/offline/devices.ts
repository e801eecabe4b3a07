// The sensors that something was captured for.
import { whereDevice } from './conditions';
import { changeOfflineData, changeTogether, runOfflineDBQuery } from './database';
import { namesBeside, organisationUuidOf } from './organisations';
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

/** Stands for the serial number where photos are kept before anybody knows it, or while the sensor has no unit. */
export const unknownSerialNumber = 'unknown';

const { TABLE_NAME, DEVICE_PK_ID, DEVICE_ID, SERIAL_NUMBER, ORG_UUID, SLUG, PRIORITY } = Devices;

/** The keys of the sensors that have photos, locations and orientations, a statement each. */
const ownersOf = [Photos, Locations, Orientations].map(table => `SELECT ${DEVICE_PK_ID} FROM ${table.TABLE_NAME}`);

const hasNothing = `${DEVICE_PK_ID} NOT IN (${ownersOf.join(' UNION ')})`;

/** What one organisation's machine looks like is nothing for the next. */
const isSensor = `${DEVICE_ID} = ? AND (${SLUG} IN (SELECT value FROM json_each(?))
  OR ${ORG_UUID} IN (SELECT value FROM json_each(?)))`;

/** Rows of earlier versions hold no uuid. Only without network, where nobody knows the plants' names, is it missed. */
const uuidsOf = (uuid: string, slug: string): string =>
  JSON.stringify(uuid ? [uuid, ...(organisationUuidOf(slug) ? [] : [''])] : []);

const insertUnlessKnown = `INSERT INTO ${TABLE_NAME} (${[DEVICE_ID, SERIAL_NUMBER, ORG_UUID, SLUG, PRIORITY].join(', ')})
  SELECT ?, ?, ?, ?, ? WHERE NOT EXISTS (SELECT 1 FROM ${TABLE_NAME} WHERE ${isSensor})`;

const moveToPlant = `UPDATE ${TABLE_NAME} SET ${SLUG} = ? WHERE ${DEVICE_PK_ID} =
  (SELECT ${DEVICE_PK_ID} FROM ${TABLE_NAME} WHERE ${isSensor} ORDER BY ${SLUG} = ? DESC, ${DEVICE_PK_ID} LIMIT 1)`;

/**
 * A sensor that is already stored keeps its row, including its priority. Only its unit may be another one by now, and its
 * plant: under the name of the former one, the cloud would refuse all that waits. A sensor's settings don't tell the uuid,
 * by which field work without network finds the row again.
 */
export const insertDevice = async (
  deviceId: DeviceId,
  serialNumber: string,
  orgUUID: string,
  slug: string,
  priority: OfflineDevicePriority,
): Promise<void> => {
  const id = Number(deviceId);
  const uuid = orgUUID || organisationUuidOf(slug);
  const sensor = [id, namesBeside(slug), uuidsOf(uuid, slug)];
  await changeTogether(async runner => {
    await runner.run(`DELETE FROM ${TABLE_NAME} WHERE ${isSensor} AND ${SLUG} <> ? AND ${hasNothing}`, [
      ...sensor,
      slug,
    ]);
    await runner.run(insertUnlessKnown, [id, serialNumber, uuid, slug, priority, ...sensor]);
    await runner.run(moveToPlant, [slug, ...sensor, slug]);
    if (serialNumber !== unknownSerialNumber)
      await runner.run(`UPDATE ${TABLE_NAME} SET ${SERIAL_NUMBER} = ? WHERE ${isSensor}`, [serialNumber, ...sensor]);
  }, 'db error insertDevice: ');
  console.debug('insertDevice success');
};

export const getDevice = (deviceId: DeviceId, slug: string): Promise<OfflineDevice[]> =>
  runOfflineDBQuery(`SELECT * FROM ${TABLE_NAME} WHERE ${whereDevice}`, [Number(deviceId), namesBeside(slug)]);

/** Everything that hangs on a sensor goes with it, so it stays as long as anything does. */
export const deleteDeviceWithoutCaptures = async (deviceId: DeviceId, slug: string): Promise<void> => {
  await changeOfflineData(
    `DELETE FROM ${TABLE_NAME} WHERE ${whereDevice} AND ${hasNothing}`,
    [Number(deviceId), namesBeside(slug)],
    {
      failure: 'db error deleteDevice: ',
      success: 'deleteDevice success',
    },
  );
};

/** Sensors whose captures have all arrived. In one statement: a photo taken meanwhile must not go with them. */
export const deleteSyncedDevices = async (): Promise<void> => {
  const [photos, locations] = ownersOf;
  const waiting = ownersOf.map(owners => `${owners} WHERE ${Photos.STATUS} IS NOT 'COMPLETED'`);
  await changeOfflineData(
    `DELETE FROM ${TABLE_NAME} WHERE ${DEVICE_PK_ID} IN (${photos} INTERSECT ${locations})
     AND ${DEVICE_PK_ID} NOT IN (${waiting.join(' UNION ')})`,
    [],
    { failure: 'db error deleteSyncedDevices: ', success: 'deleteSyncedDevices success' },
  );
};
