// What concerns all tables at once: what still waits, what may go, and the end of a user's stay.
import { changeOfflineData, marks, runOfflineDBQuery } from './database';
import { deleteSyncPhotosDir } from './photoFolder';
import { tablesToClear } from './tables';
import { waitingPhotoStatuses } from './vocabulary';

export interface WaitingCaptures {
  hasPhotos: boolean;
  hasOthers: boolean;
}

export const readWaitingCaptures = async (): Promise<WaitingCaptures> => {
  const [row] = await runOfflineDBQuery<{ photos: number; others: number }>(
    `SELECT EXISTS (SELECT 1 FROM device_photos WHERE status IN (${marks(waitingPhotoStatuses)})) AS photos,
       EXISTS (SELECT 1 FROM device_location) OR EXISTS (SELECT 1 FROM device_orientations)
       OR EXISTS (SELECT 1 FROM device_battery_replacement) AS others`,
    [...waitingPhotoStatuses],
  );
  return { hasPhotos: row?.photos === 1, hasOthers: row?.others === 1 };
};

/** The files of sent photos stay until the next photo of their place or the log-out. */
export const deleteCompletedEntriesFromOfflineTables = async (): Promise<void> => {
  for (const table of ['device_photos', 'device_location', 'device_orientations'])
    await changeOfflineData(`deleteCompleted ${table}`, `DELETE FROM ${table} WHERE status = 'COMPLETED'`);
};

export const clearAllOfflineDataTables = async (): Promise<void> => {
  for (const table of tablesToClear) await changeOfflineData('deleteAllEntriesFromTable', `DELETE FROM ${table}`);
  await deleteSyncPhotosDir();
};
