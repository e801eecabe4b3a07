// What concerns all tables at once: what still waits, what may go, and the end of a user's stay.
import { bindAccount, ownAccount } from './account';
import { changeOfflineData, databaseOf } from './database';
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
import { findWaiting } from './waiting';

export const readWaitingCaptures = async () => findWaiting(await databaseOf(await ownAccount()));

/** The files of sent photos stay until the next photo of their place or the log-out. */
export const deleteCompletedEntriesFromOfflineTables = async (): Promise<void> => {
  const asOwner = bindAccount();
  for (const deleteThem of [
    deleteSyncedDevices,
    deleteCompletedDevicesPhotos,
    deleteCompletedDevicesLocation,
    deleteCompletedDevicesOrientation,
  ])
    await asOwner(deleteThem);
};

const deleteAllEntriesFromTable = async (table: string): Promise<void> => {
  await changeOfflineData(`DELETE FROM ${table}`, [], {
    failure: 'db error deleteAllEntriesFromTable: ',
    success: 'deleteAllEntriesFromTable success',
  });
};

/** Emptying the first table empties all that hang on it. */
export const clearAllOfflineDataTables = async (): Promise<void> => {
  const asOwner = bindAccount();
  for (const { TABLE_NAME } of [Devices, Photos, Locations, Orientations, Batteries, Taken])
    await asOwner(() => deleteAllEntriesFromTable(TABLE_NAME));
  await asOwner(deleteSyncPhotosDir);
};
