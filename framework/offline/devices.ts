// The sensors that something was captured for. A sensor is known by its id and its organisation together.
import { changeOfflineData, runOfflineDBQuery } from './database';
import type { OfflineDevicePriority } from './vocabulary';

export type DeviceId = number | string;

export interface OfflineDevice {
  device_pk_id: number;
  device_id: number;
  serial_number: string;
  org_uuid: string;
  slug: string;
  priority: OfflineDevicePriority;
}

/** Takes the id and the slug as values. */
export const whereDevice = 'device_pk_id = (SELECT device_pk_id FROM devices WHERE device_id = ? AND slug = ?)';

/** A sensor that is there already stays as it is, its priority too. */
export const insertDevice = async (
  deviceId: DeviceId,
  serialNumber: string,
  orgUUID: string,
  slug: string,
  priority: OfflineDevicePriority,
): Promise<void> => {
  await changeOfflineData(
    'insertDevice',
    `INSERT INTO devices (device_id, serial_number, org_uuid, slug, priority) VALUES (?, ?, ?, ?, ?)
     ON CONFLICT (device_id, slug) DO NOTHING`,
    [Number(deviceId), serialNumber, orgUUID, slug, priority],
  );
};

export const getDevice = (deviceId: DeviceId, slug: string): Promise<OfflineDevice[]> =>
  runOfflineDBQuery('SELECT * FROM devices WHERE device_id = ? AND slug = ?', [Number(deviceId), slug]);

/** Everything that hangs on a sensor goes with it, so it stays as long as anything does. */
export const deleteDeviceWithoutCaptures = async (deviceId: DeviceId, slug: string): Promise<void> => {
  await changeOfflineData(
    'deleteDevice',
    `DELETE FROM devices WHERE device_id = ? AND slug = ? AND device_pk_id NOT IN (
       SELECT device_pk_id FROM device_photos
       UNION SELECT device_pk_id FROM device_location
       UNION SELECT device_pk_id FROM device_orientations)`,
    [Number(deviceId), slug],
  );
};
