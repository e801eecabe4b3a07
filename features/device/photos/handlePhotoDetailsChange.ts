import type { Dispatch } from 'redux';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { PhotoChange } from './photoSet';
import { ReplacePhotoHandlerActions } from './replace/actions';
import { requestFor } from './replaceRequest';

interface ChangedDevice {
  slug?: string;
  serialNumber?: string;
  deviceId?: number | string;
}

/** Brings one change to the cloud at once. False when the sensor isn't known well enough for it. */
export const handlePhotoDetailsChange = (
  change: PhotoChange,
  { slug, serialNumber, deviceId }: ChangedDevice,
  dispatch: Dispatch,
): boolean => {
  if (!slug || !serialNumber || !deviceId) {
    VTBugsnag.notify(`No photo upload for slug ${slug}, serial number ${serialNumber}, device ${deviceId}`);
    return false;
  }
  const request = requestFor([change], { slug, serialNumber, deviceId });
  dispatch(ReplacePhotoHandlerActions.handleUploadAndReplacePhoto(request, deviceId, slug, true));
  return true;
};
