import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { httpDelete } from '@/core/api/verbs';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { removeDevicePhotosActions as Actions, type RemoveDevicePhotoRequest } from './actions';

const deletePhotosInCloud = ({ slug, deviceId, photoNameList }: RemoveDevicePhotoRequest) =>
  httpDelete(`orgs/${slug}/devices/${deviceId}/device_photos_meta`, { device_photos_meta: photoNameList });

/** Answers whether they are gone. What can't be removed stays in the cloud. */
export function* removeCloudPhotos(request: RemoveDevicePhotoRequest): SagaGenerator<boolean> {
  if (request.photoNameList.length === 0) return true;
  yield* put(Actions.removeDevicePhoto(request));
  try {
    yield* call(deletePhotosInCloud, request);
    yield* put(Actions.removeDevicePhotoSuccess(request));
    return true;
  } catch (error) {
    VTBugsnag.notify('Photos could not be removed from the cloud', error);
    yield* put(Actions.removeDevicePhotoFailure(request));
    return false;
  }
}

/** For photos that the user has removed, who else believes them gone. */
export function* removeForUser(request: RemoveDevicePhotoRequest): SagaGenerator<void> {
  if (yield* removeCloudPhotos(request)) return;
  const message = 'A photo that you removed is still in the cloud. Please remove it again.';
  yield* put(toast({ title: 'Photo not removed', message, kind: 'error' }));
}
