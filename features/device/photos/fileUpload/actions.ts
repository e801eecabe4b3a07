// News of one photo's way to the file store. Every start has exactly one outcome.
import { action } from '@/core/sagas/operation';
import type { PhotoTypeWithIndex } from '../photoTypes';
import type { DevicePhotoMeta } from '../replaceRequest';

export interface BlobUploadRequest {
  slug: string;
  deviceId: number | string;
  devicePhotosMeta: DevicePhotoMeta;
  uri: string;
  /** Names in the cloud, also those of earlier tries. */
  replaces?: readonly string[];
  isShowErrorToast: boolean;
}

export interface BlobUploadResult {
  slug: string;
  deviceId: number | string;
  photoTypeWithIndex: PhotoTypeWithIndex;
  /** The picture on the phone, by which screens find the photo. */
  uri: string;
  replaces?: readonly string[];
  /** Only after a success. */
  uploadedImageName?: string;
}

const result = (payload: BlobUploadResult) => ({ payload });

export const UploadPhotoBlobActions = {
  uploadPhotoBlob: action('FEATURES/DEVICE/DEVICE_PHOTOS/UPLOAD_PHOTO_BLOB_PROGRESS', (payload: BlobUploadRequest) => ({
    payload,
  })),
  uploadPhotoBlobSuccess: action('FEATURES/DEVICE/DEVICE_PHOTOS/UPLOAD_PHOTO_BLOB_SUCCESS', result),
  uploadPhotoBlobUploadFailure: action('FEATURES/DEVICE/DEVICE_PHOTOS/UPLOAD_PHOTO_BLOB_UPLOAD_FAILURE', result),
  /** The file is gone or can't be read: no use in another try. */
  uploadPhotoBlobFileFailure: action('FEATURES/DEVICE/DEVICE_PHOTOS/UPLOAD_PHOTO_BLOB_FILE_FAILURE', result),
  handleUploadPhotoBlobResetState: action('FEATURES/DEVICE/DEVICE_PHOTOS/UPLOAD_PHOTO_BLOB_RESET_STATE'),
};
