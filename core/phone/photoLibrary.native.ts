/*
 * Creates a gallery asset from the file's view URI; a failure of either step rejects.
 */
import { Asset } from 'expo-media-library';
import { files } from '@/core/phone/files';
import type { PhotoLibrary } from './photoLibrary.types';

export const saveToPhotoLibrary: PhotoLibrary['saveToPhotoLibrary'] = async path => {
  await Asset.create(await files.viewUri(path));
};
