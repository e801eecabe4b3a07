// What stands on a field screen that is still open: photos for a sensor that the installer may yet give up. They wait
// apart from those to send, and outlive the screen, the session and the app.
import { files } from '@/core/phone/files';
import type { SqlRunner } from '@/core/phone/sql';
import { bindAccount } from './account';
import { changeOfflineData, changeTogether, runOfflineDBQuery } from './database';
import type { DeviceId } from './devices';
import { getPhotoPath } from './photoFolder';
import { TakenPhotosTableKeys as Taken } from './tableKeys';

export interface TakenPhoto {
  /** Its place, as `device_photos` names it. */
  type: string;
  /** The row of a waiting photo whose place it takes. */
  dbPhotoType?: string;
  /** Names of the cloud's photos that it replaces. */
  replaces: readonly string[];
  /** The installer has left the screen, and goes on another time or never: nobody else may send it. */
  isSetAside?: boolean;
}

interface TakenPhotos {
  deviceId: number;
  slug: string;
  photos: readonly TakenPhoto[];
}

/**
 * Stands for the organisation while nobody knows the sensor. The second in which the screen was opened then stands for
 * the sensor.
 */
export const sensorUnknown = '-';

const { TABLE_NAME, DEVICE_ID, SLUG, PHOTOS } = Taken;

const findFolder = (slug: string, deviceId: DeviceId): Promise<string> => getPhotoPath(slug, deviceId, 'taken');

export const takenPhotoPath = async (slug: string, deviceId: DeviceId, type: string): Promise<string> =>
  `${await findFolder(slug, deviceId)}/${type}.jpg`;

/** All of them at once, in place of those that were noted before. */
export const noteTakenPhotos = async (
  deviceId: DeviceId,
  slug: string,
  photos: readonly TakenPhoto[],
): Promise<void> => {
  await changeOfflineData(
    `INSERT OR REPLACE INTO ${TABLE_NAME} (${DEVICE_ID}, ${SLUG}, ${PHOTOS}) VALUES (?, ?, ?)`,
    [Number(deviceId), slug, JSON.stringify(photos)],
    { failure: 'db error noteTakenPhotos: ' },
  );
};

export const readTakenPhotos = async (): Promise<TakenPhotos[]> => {
  const rows = await runOfflineDBQuery<{ deviceId: number; slug: string; photos: string }>(
    `SELECT ${DEVICE_ID} AS deviceId, ${SLUG} AS slug, ${PHOTOS} AS photos FROM ${TABLE_NAME}`,
  );
  return rows.map(row => ({ ...row, photos: JSON.parse(row.photos) as TakenPhoto[] }));
};

/** Only the note of them: their files are still to be removed. */
export const dropTakenPhotos = (runner: SqlRunner, deviceId: DeviceId, slug: string) =>
  runner.run(`DELETE FROM ${TABLE_NAME} WHERE ${DEVICE_ID} = ? AND ${SLUG} = ?`, [Number(deviceId), slug]);

export const forgetTakenPhotos = async (deviceId: DeviceId, slug: string): Promise<void> => {
  const asOwner = bindAccount();
  await changeTogether(runner => dropTakenPhotos(runner, deviceId, slug), 'db error forgetTakenPhotos: ');
  await files.remove(await asOwner(() => findFolder(slug, deviceId)));
};
