// Where photos wait for their upload: a folder for each organisation, and in it one for each sensor.
import { Platform } from 'react-native';
import { OFFLINE_SYNC_PHOTOS_DIRECTORY } from '@/core/config/constants';
import { files } from '@/core/phone/files';

export const photoFolder = (): string => {
  const home = Platform.OS === 'android' ? files.folders.documents : files.folders.library;
  return `${home}${OFFLINE_SYNC_PHOTOS_DIRECTORY}/`;
};

const deviceFolder = (slug: string, deviceId: number | string) => `${photoFolder()}${slug}/device_${deviceId}`;

export const getPhotoPath = (slug: string, deviceId: number | string, fileName: string): string =>
  `${deviceFolder(slug, deviceId)}/${fileName}`;

/** iOS moves the app's folders at each update: only what follows the root of a stored path holds for ever. */
export const currentPhotoPath = (storedPath: string): string => {
  const mark = `/${OFFLINE_SYNC_PHOTOS_DIRECTORY}/`;
  const place = storedPath.indexOf(mark);
  return place < 0 ? storedPath : photoFolder() + storedPath.slice(place + mark.length);
};

export const createSyncPhotosDirectory = (): Promise<void> => {
  console.debug('inside createSyncPhotosDirectory');
  return files.makeFolder(photoFolder());
};

export const createSyncPhotosOrgDirectory = (slug: string): Promise<void> => {
  console.debug('inside createSyncPhotosOrgDirectory >> ', slug);
  return files.makeFolder(photoFolder() + slug);
};

export const createSyncPhotosDeviceDirectory = (slug: string, deviceId: number | string): Promise<void> =>
  files.makeFolder(deviceFolder(slug, deviceId));

export const deleteSyncPhotosDir = (): Promise<void> => files.remove(photoFolder());
