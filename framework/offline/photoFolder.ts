// Where an account's photos wait for their upload: a folder for each organisation, and in it one for each sensor.
import { Platform } from 'react-native';
import { files } from '@/core/phone/files';
import { ownAccount } from './account';
import { whereDevice } from './conditions';
import { runOfflineDBQuery } from './database';
import { namesBeside } from './organisations';
import { placeOf } from './places';
import { PhotosTableKeys as Photos } from './tableKeys';

/** Ends in "/". */
export const findPhotoFolder = async (): Promise<string> => {
  const { folderName } = await placeOf(await ownAccount());
  const home = Platform.OS === 'android' ? files.folders.documents : files.folders.library;
  return `${home}${folderName}/`;
};

export const getPhotoPath = async (slug: string, deviceId: number | string, fileName: string): Promise<string> =>
  `${await findPhotoFolder()}${slug}/device_${deviceId}/${fileName}`;

/** iOS moves the app's folders at each update: only what follows the photo folder's name holds for ever. */
export const currentPhotoPath = (photoFolder: string, storedPath: string): string => {
  const mark = photoFolder.slice(photoFolder.lastIndexOf('/', photoFolder.length - 2));
  const place = storedPath.indexOf(mark);
  return place < 0 ? storedPath : photoFolder + storedPath.slice(place + mark.length);
};

/** A sensor's photos stay together, also if the first ones were kept under another name of its organisation. */
export const findWaitingFolder = async (slug: string, deviceId: number | string): Promise<string> => {
  const [photoFolder, [photo]] = await Promise.all([
    findPhotoFolder(),
    runOfflineDBQuery<{ path: string }>(
      `SELECT ${Photos.PATH} AS path FROM ${Photos.TABLE_NAME} WHERE ${whereDevice} LIMIT 1`,
      [Number(deviceId), namesBeside(slug)],
    ),
  ]);
  if (!photo) return `${photoFolder}${slug}/device_${deviceId}`;
  const path = currentPhotoPath(photoFolder, photo.path);
  return path.slice(0, path.lastIndexOf('/'));
};

export const createSyncPhotosDirectory = async (): Promise<void> => {
  console.debug('inside createSyncPhotosDirectory');
  await files.makeFolder(await findPhotoFolder());
};

export const createSyncPhotosOrgDirectory = async (slug: string): Promise<void> => {
  console.debug('inside createSyncPhotosOrgDirectory >> ', slug);
  await files.makeFolder((await findPhotoFolder()) + slug);
};

/** Answers with its path. */
export const createSyncPhotosDeviceDirectory = async (slug: string, deviceId: number | string): Promise<string> => {
  const folder = await findWaitingFolder(slug, deviceId);
  await files.makeFolder(folder);
  return folder;
};

export const deleteSyncPhotosDir = async (): Promise<void> => files.remove(await findPhotoFolder());
