/*
 * Defines the photo queue's start signal and its busy flag. A start without payload only wakes the
 * queue; with one, the saga also saves the photos, then puts a bare start so that they are picked
 * up.
 */
import { action } from '@/core/sagas/operation';
import type { PhotosData } from '@/features/device/photos/public';

interface UploadOfflinePhotosForNewProvisionDeviceProps {
  photosData: PhotosData;
  deviceId: number | string;
  slug: string;
}

export const UploadOfflinePhotoActions = {
  /** Photos that are handed over are saved on the phone first. */
  uploadOfflinePhotos: action(
    'FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/PHOTO_UPLOAD_HANDLER/PROGRESS',
    (payload?: UploadOfflinePhotosForNewProvisionDeviceProps) => ({
      payload,
    }),
  ),
  updateBatchInProgress: action(
    'FRAMEWORK/OFFLINE_DATA_UPLOAD_HANDLERS/PHOTO_UPLOAD_HANDLER/UPLOAD_OFFLINE_PHOTO_BATCH_IN_PROGRESS',
    (payload: boolean) => ({ payload }),
  ),
};
