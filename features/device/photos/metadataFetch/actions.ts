import { action } from '@/core/sagas/operation';
import type { DevicePhotoMeta } from '../replaceRequest';

export interface PhotosMetadataAnswer {
  device_photos_meta: readonly DevicePhotoMeta[];
}

export const FetchDevicePhotosMetadataActions = {
  fetchDevicePhotoMetadata: action(
    'FEATURES/DEVICE/DEVICE_PHOTOS/FETCH_DEVICE_PHOTOS_METADATA',
    (slug: string, deviceId: number | string) => ({ payload: { slug, deviceId } }),
  ),
  fetchDevicePhotoMetadataSuccess: action(
    'FEATURES/DEVICE/DEVICE_PHOTOS/FETCH_DEVICE_PHOTOS_METADATA_SUCCESS',
    (fetchDevicePhotoMetadataResponse: PhotosMetadataAnswer, slug: string, deviceId: number | string) => ({
      payload: { fetchDevicePhotoMetadataResponse, slug, deviceId },
    }),
  ),
  fetchDevicePhotoMetadataFailure: action(
    'FEATURES/DEVICE/DEVICE_PHOTOS/FETCH_DEVICE_PHOTOS_METADATA_FAILURE',
    (slug: string, deviceId: number | string) => ({ payload: { slug, deviceId } }),
  ),
  resetFetchDevicePhotoMetadata: action('FEATURES/DEVICE/DEVICE_PHOTOS/RESET_FETCH_DEVICE_PHOTOS_METADATA'),
};

export const FetchDevicePhotosMetadataActionTypes = {
  FETCH_DEVICE_PHOTOS_METADATA: FetchDevicePhotosMetadataActions.fetchDevicePhotoMetadata.type,
  FETCH_DEVICE_PHOTOS_METADATA_SUCCESS: FetchDevicePhotosMetadataActions.fetchDevicePhotoMetadataSuccess.type,
  FETCH_DEVICE_PHOTOS_METADATA_FAILURE: FetchDevicePhotosMetadataActions.fetchDevicePhotoMetadataFailure.type,
  RESET_FETCH_DEVICE_PHOTOS_METADATA: FetchDevicePhotosMetadataActions.resetFetchDevicePhotoMetadata.type,
} as const;
