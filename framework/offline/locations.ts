import { type DeviceQuery, isNoneOf, joinConditions, ofDevice } from './conditions';
import { changeOfflineData, runOfflineDBQuery } from './database';
import type { DeviceId } from './devices';
import { replaceCapture } from './replaceCapture';
import { DeviceTableKeys as Devices, LocationTableKeys as Locations } from './tableKeys';

export interface UploadOfflineLocationData {
  slug: string;
  id: number;
  location: { lat: number; long: number };
  locationKey: number;
}

interface LocationQuery extends DeviceQuery {
  /** Keys of rows that are left out. */
  passedOver?: readonly number[];
  limit?: number;
}

export const insertDeviceLocation = (
  deviceId: DeviceId,
  slug: string,
  latitude: string,
  longitude: string,
  status = '',
): Promise<number> =>
  replaceCapture(
    Locations.TABLE_NAME,
    { deviceId, slug },
    { [Locations.LATITUDE]: latitude, [Locations.LONGITUDE]: longitude, [Locations.STATUS]: status },
    'Error in insertDeviceLocation ',
  );

export const getLocation = async ({
  passedOver = [],
  limit,
  ...device
}: LocationQuery): Promise<UploadOfflineLocationData[]> => {
  const { where, values } = joinConditions([
    ...ofDevice(device),
    isNoneOf(Locations.DEVICE_LOCATION_PK_ID, passedOver),
  ]);
  const rows = await runOfflineDBQuery<{ slug: string; id: number; lat: string; long: string; locationKey: number }>(
    `SELECT ${Devices.SLUG} AS slug, ${Devices.DEVICE_ID} AS id, ${Locations.LATITUDE} AS lat,
       ${Locations.LONGITUDE} AS long, ${Locations.DEVICE_LOCATION_PK_ID} AS locationKey
     FROM ${Locations.TABLE_NAME} JOIN ${Devices.TABLE_NAME} USING (${Devices.DEVICE_PK_ID}) WHERE ${where} LIMIT ?`,
    [...values, limit || -1],
  );
  return rows.map(({ lat, long, ...row }) => ({ ...row, location: { lat: Number(lat), long: Number(long) } }));
};

/** By its key: a newer location of the same sensor must still be sent. */
export const deleteLocation = async (locationKey: number): Promise<void> => {
  console.debug('deleting existing location from DB');
  await changeOfflineData(
    `DELETE FROM ${Locations.TABLE_NAME} WHERE ${Locations.DEVICE_LOCATION_PK_ID} = ?`,
    [locationKey],
    { failure: 'db error deleteLocation: ', success: 'deleteLocation success' },
  );
};

export const deleteCompletedDevicesLocation = async (): Promise<void> => {
  await changeOfflineData(`DELETE FROM ${Locations.TABLE_NAME} WHERE ${Locations.STATUS} = ?`, ['COMPLETED'], {
    failure: 'db error deleteCompletedDevicesLocation: ',
    success: 'deleteCompletedDevicesLocation success',
  });
};
