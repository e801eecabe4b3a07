/*
 * Defines the four actions around a removal of cloud photos: start, success and failure carry the
 * same request, so whoever handles an outcome knows which sensor and names it concerned, while the
 * reset carries only false.
 */
import { action } from '@/core/sagas/operation';

export interface RemoveDevicePhotoRequest {
  slug: string;
  deviceId: number | string;
  /** Names of photos in the cloud. */
  photoNameList: readonly string[];
}

const request = (payload: RemoveDevicePhotoRequest) => ({ payload });

export const removeDevicePhotosActions = {
  removeDevicePhoto: action('FEATURES/DEVICE/DEVICE_PHOTOS/REMOVE_DEVICE_PHOTO', request),
  removeDevicePhotoSuccess: action('FEATURES/DEVICE/DEVICE_PHOTOS/REMOVE_DEVICE_PHOTO_SUCCESS', request),
  removeDevicePhotoFailure: action('FEATURES/DEVICE/DEVICE_PHOTOS/REMOVE_DEVICE_PHOTO_FAILURE', request),
  removeDevicePhotoReset: action('FEATURES/DEVICE/DEVICE_PHOTOS/REMOVE_DEVICE_PHOTO_RESET', () => ({ payload: false })),
};
