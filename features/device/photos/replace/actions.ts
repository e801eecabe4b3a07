// Brings a sensor's photos in the cloud in line with what was chosen in its settings.
import { action } from '@/core/sagas/operation';
import type { UploadDeletePhotoData } from '../replaceRequest';
import type { ArrivedPhoto } from './removeReplaced';

export interface ReplacePhotoRequest {
  uploadDeletePhotoData: UploadDeletePhotoData;
  /** Photos that the cloud has already, next to those that they replace. */
  arrived?: readonly ArrivedPhoto[];
  deviceId: number | string;
  slug: string;
  /** The user is watching in the sensor's settings, so failures are shown as toasts. */
  isFromDeviceSettings: boolean;
  /** Its photos are stored on the phone: a failure costs only time. */
  isKept?: boolean;
}

/** Photos of a sensor's settings could not be sent: from now on they wait like all others. */
export const photosWait = action('FEATURES/DEVICE/DEVICE_PHOTOS/PHOTOS_WAIT');

export const ReplacePhotoHandlerActions = {
  handleUploadAndReplacePhoto: action(
    'FEATURES/DEVICE/DEVICE_PHOTOS/REPLACE_PHOTO',
    (
      uploadDeletePhotoData: UploadDeletePhotoData,
      deviceId: number | string,
      slug: string,
      isFromDeviceSettings?: boolean,
    ): { payload: ReplacePhotoRequest } => ({
      payload: { uploadDeletePhotoData, deviceId, slug, isFromDeviceSettings: isFromDeviceSettings === true },
    }),
  ),
};
