import { action } from '@/core/sagas/operation';
import type { DevicePhotoMeta } from '../replaceRequest';

const area = 'FEATURES/DEVICE/DEVICE_PHOTOS';

export interface PhotosMetadataAnswer {
  device_photos_meta: readonly DevicePhotoMeta[];
}

export const FetchDevicePhotosMetadataActions = {
  fetchDevicePhotoMetadata: action(
    `${area}/FETCH_DEVICE_PHOTOS_METADATA`,
    (slug: string, deviceId: number | string) => ({ payload: { slug, deviceId } }),
  ),
  fetchDevicePhotoMetadataSuccess: action(
    `${area}/FETCH_DEVICE_PHOTOS_METADATA_SUCCESS`,
    (fetchDevicePhotoMetadataResponse: PhotosMetadataAnswer, slug: string, deviceId: number | string) => ({
      payload: { fetchDevicePhotoMetadataResponse, slug, deviceId },
    }),
  ),
  fetchDevicePhotoMetadataFailure: action(
    `${area}/FETCH_DEVICE_PHOTOS_METADATA_FAILURE`,
    (slug: string, deviceId: number | string) => ({ payload: { slug, deviceId } }),
  ),
  resetFetchDevicePhotoMetadata: action(`${area}/RESET_FETCH_DEVICE_PHOTOS_METADATA`),
};
