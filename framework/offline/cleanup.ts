// What concerns all tables at once: what still waits, what may go, and the end of a user's stay.
import { isOneOf } from './conditions';
import { changeOfflineData, runOfflineDBQuery } from './database';
import { deleteSyncedDevices } from './devices';
import { deleteCompletedDevicesLocation } from './locations';
import { deleteCompletedDevicesOrientation } from './orientations';
import { deleteSyncPhotosDir } from './photoFolder';
import { deleteCompletedDevicesPhotos } from './photos';
import {
  DeviceBatteryReplacementTableKeys as Batteries,
  DeviceTableKeys as Devices,
  LocationTableKeys as Locations,
  OrientationTableKeys as Orientations,
  PhotosTableKeys as Photos,
  TakenPhotosTableKeys as Taken,
} from './tableKeys';
import { unsentPhotoStatuses } from './vocabulary';

interface WaitingCaptures {
  hasPhotos: boolean;
  hasOthers: boolean;
}

export const readWaitingCaptures = async (): Promise<WaitingCaptures> => {
  const [waiting, ...statuses] = isOneOf(Photos.STATUS, unsentPhotoStatuses);
  const hasRows = [Locations, Orientations, Batteries].map(({ TABLE_NAME }) => `EXISTS (SELECT 1 FROM ${TABLE_NAME})`);
  const [row] = await runOfflineDBQuery<{ photos: number; others: number }>(
    `SELECT EXISTS (SELECT 1 FROM ${Photos.TABLE_NAME} WHERE ${waiting}) OR EXISTS (SELECT 1 FROM ${Taken.TABLE_NAME})
       AS photos, ${hasRows.join(' OR ')} AS others`,
    statuses,
  );
  return { hasPhotos: row?.photos === 1, hasOthers: row?.others === 1 };
};

/** The files of sent photos stay until the next photo of their place or the log-out. */
export const deleteCompletedEntriesFromOfflineTables = async (): Promise<void> => {
  await deleteSyncedDevices();
  await deleteCompletedDevicesPhotos();
  await deleteCompletedDevicesLocation();
  await deleteCompletedDevicesOrientation();
};

const deleteAllEntriesFromTable = async (table: string): Promise<void> => {
  await changeOfflineData(`DELETE FROM ${table}`, [], {
    failure: 'db error deleteAllEntriesFromTable: ',
    success: 'deleteAllEntriesFromTable success',
  });
};

/** Emptying the first table empties all that hang on it. */
export const clearAllOfflineDataTables = async (): Promise<void> => {
  for (const { TABLE_NAME } of [Devices, Photos, Locations, Orientations, Batteries, Taken])
    await deleteAllEntriesFromTable(TABLE_NAME);
  await deleteSyncPhotosDir();
};
