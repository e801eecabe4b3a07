// News of the photos that are named to the cloud, which answers where each file is to be put.
import { action } from '@/core/sagas/operation';
import type { PhotosMetadataAnswer } from '../metadataFetch/actions';
import type { DevicePhotoMeta } from '../replaceRequest';

export interface MetadataUploadRequest {
  slug: string;
  deviceId: number | string;
  uploadDevicePhotosMetaList: readonly DevicePhotoMeta[];
  isShowErrorToast: boolean;
}

export interface MetadataUploadResult {
  slug: string;
  deviceId: number | string;
  /** Without entries after a failure. */
  metadataResponse: PhotosMetadataAnswer;
}

const result = (payload: MetadataUploadResult) => ({ payload });

export const UploadPhotoMetaDataActions = {
  uploadDevicePhotoMetadata: action(
    'FEATURES/DEVICE/DEVICE_PHOTOS/UPLOAD_DEVICE_PHOTO_METADATA_PROGRESS',
    (payload: MetadataUploadRequest) => ({ payload }),
  ),
  handleUploadDevicePhotoMetadataSuccess: action(
    'FEATURES/DEVICE/DEVICE_PHOTOS/UPLOAD_DEVICE_PHOTO_METADATA_SUCCESS',
    result,
  ),
  handleUploadDevicePhotoMetadataFailure: action(
    'FEATURES/DEVICE/DEVICE_PHOTOS/UPLOAD_DEVICE_PHOTO_METADATA_FAILURE',
    result,
  ),
  handleUploadDevicePhotoMetadataResetState: action(
    'FEATURES/DEVICE/DEVICE_PHOTOS/UPLOAD_DEVICE_PHOTO_METADATA_RESET_STATE',
  ),
};
