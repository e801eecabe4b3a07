import { changeOfflineData, marks, runOfflineDBQuery } from './database';
import type { DeviceId } from './devices';
import { replaceCapture } from './replaceCapture';

export interface UploadOfflineLocationData {
  slug: string;
  id: number;
  location: { lat: number; long: number };
  locationKey: number;
}

export const insertDeviceLocation = (
  deviceId: DeviceId,
  slug: string,
  latitude: string,
  longitude: string,
  status = '',
): Promise<number> => replaceCapture('device_location', { deviceId, slug }, { latitude, longitude, status });

/** One that waits, but for those passed over. */
export const getNextLocation = async (
  passedOver: readonly number[],
): Promise<UploadOfflineLocationData | undefined> => {
  const [row] = await runOfflineDBQuery<{ slug: string; id: number; lat: string; long: string; key: number }>(
    `SELECT slug, device_id AS id, latitude AS lat, longitude AS long, device_location_pk_id AS key
     FROM device_location JOIN devices USING (device_pk_id)
     WHERE device_location_pk_id NOT IN (${marks(passedOver)}) LIMIT 1`,
    [...passedOver],
  );
  if (!row) return undefined;
  const { slug, id, lat, long, key } = row;
  return { slug, id, location: { lat: Number(lat), long: Number(long) }, locationKey: key };
};

/** By its key: a newer location of the same sensor must still be sent. */
export const deleteLocation = async (locationKey: number): Promise<void> => {
  await changeOfflineData('deleteLocation', 'DELETE FROM device_location WHERE device_location_pk_id = ?', [
    locationKey,
  ]);
};
