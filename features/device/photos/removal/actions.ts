import { action } from '@/core/sagas/operation';
import type { PhotoTypeWithIndex } from '../photoTypes';

const area = 'FEATURES/DEVICE/DEVICE_PHOTOS';

/** Names of photos in the cloud, and in the same order their places. */
export interface RemoveDevicePhotoRequest {
  slug: string;
  deviceId: number | string;
  photoNameList: readonly string[];
  photoTypeWithIndexList: readonly PhotoTypeWithIndex[];
}

const request = (payload: RemoveDevicePhotoRequest) => ({ payload });

export const removeDevicePhotosActions = {
  removeDevicePhoto: action(`${area}/REMOVE_DEVICE_PHOTO`, request),
  removeDevicePhotoSuccess: action(`${area}/REMOVE_DEVICE_PHOTO_SUCCESS`, request),
  removeDevicePhotoFailure: action(`${area}/REMOVE_DEVICE_PHOTO_FAILURE`, request),
  removeDevicePhotoReset: action(`${area}/REMOVE_DEVICE_PHOTO_RESET`, () => ({ payload: false })),
};
