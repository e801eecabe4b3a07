import { Platform } from 'react-native';
import { OFFLINE_SYNC_PHOTOS_DIRECTORY } from '@/core/config/constants';
import { files } from '@/core/phone/files';

/** Where photos wait for their upload, a folder for each organisation. */
export const photoFolder = (): string => {
  const home = Platform.OS === 'android' ? files.folders.documents : files.folders.library;
  return `${home}${OFFLINE_SYNC_PHOTOS_DIRECTORY}/`;
};
