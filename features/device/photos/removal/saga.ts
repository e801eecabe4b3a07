/*
 * Deletes photos by name from the cloud and tells the progress through actions; removeCloudPhotos
 * hands a failure on to its caller, while removeForUser ends it in a toast.
 */
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { httpDelete } from '@/core/api/verbs';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { removeDevicePhotosActions as Actions, type RemoveDevicePhotoRequest } from './actions';

const deletePhotosInCloud = ({ slug, deviceId, photoNameList }: RemoveDevicePhotoRequest) =>
  httpDelete(`orgs/${slug}/devices/${deviceId}/device_photos_meta`, { device_photos_meta: photoNameList });

/** Fails when they are still there. */
export function* removeCloudPhotos(request: RemoveDevicePhotoRequest): SagaGenerator<void> {
  // An empty list sends no request and puts no action, so the status stays as it was.
  if (request.photoNameList.length === 0) return;
  yield* put(Actions.removeDevicePhoto(request));
  try {
    yield* call(deletePhotosInCloud, request);
    yield* put(Actions.removeDevicePhotoSuccess(request));
  } catch (error) {
    VTBugsnag.notify('Photos could not be removed from the cloud', error);
    yield* put(Actions.removeDevicePhotoFailure(request));
    // Thrown again after the failure action, because removeName must still judge whether the photo
    // is really there.
    throw error;
  }
}

/** For photos that the user has removed, who else believes them gone. */
export function* removeForUser(request: RemoveDevicePhotoRequest): SagaGenerator<void> {
  try {
    yield* removeCloudPhotos(request);
  } catch {
    // The error itself was already reported in removeCloudPhotos, so here only the user is told.
    const message = 'A photo that you removed is still in the cloud. Please remove it again.';
    yield* put(toast({ title: 'Photo not removed', message, kind: 'error' }));
  }
}
