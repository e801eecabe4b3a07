import type { Dispatch } from 'redux';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { type PhotoChange, type UpdatePhotos, withCloudName } from './photoSet';
import { ReplacePhotoHandlerActions } from './replace/actions';
import { requestFor } from './replaceRequest';

interface ChangedDevice {
  slug?: string;
  serialNumber?: string;
  deviceId?: number | string;
}

/** Brings one change to the cloud at once; the set hears right away what a new picture is called there. */
export const handlePhotoDetailsChange = (
  change: PhotoChange,
  { slug, serialNumber, deviceId }: ChangedDevice,
  dispatch: Dispatch,
  updatePhotos: UpdatePhotos,
): void => {
  if (!slug || !deviceId) {
    VTBugsnag.notify(`No photo upload for slug ${slug}, device ${deviceId}`);
    const message = 'The sensor of this photo is not known. Please open it again and add the photo once more.';
    dispatch(toast({ title: 'Photo not uploaded', message, kind: 'error' }));
    return;
  }
  const request = requestFor([change], { slug, serialNumber, deviceId });
  for (const { uri, meta } of request.uploads) updatePhotos(photos => withCloudName(photos, uri, meta.name));
  dispatch(ReplacePhotoHandlerActions.handleUploadAndReplacePhoto(request, deviceId, slug, true));
};
