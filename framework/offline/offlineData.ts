// What was captured without network and still waits on the phone. No screen captures anything offline yet,
// so there are no tables to read and only the folder of the photos to clear.
import { files } from '@/core/phone/files';
import { photoFolder } from './photoFolder';

interface OfflinePhotoQuery {
  status: readonly string[];
  limit: number;
}

/** One entry for each device that has photos in one of these states. */
export const getPhotos = async (_query: OfflinePhotoQuery): Promise<readonly object[]> => [];

export const clearAllOfflineDataTables = (): Promise<void> => files.remove(photoFolder());
