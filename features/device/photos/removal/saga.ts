import { call, put } from 'typed-redux-saga';
import { httpDelete } from '@/core/http';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { removeDevicePhotosActions as Actions, type RemoveDevicePhotoRequest } from './actions';

const deletePhotosInCloud = ({ slug, deviceId, photoNameList }: RemoveDevicePhotoRequest) =>
  httpDelete(`orgs/${slug}/devices/${deviceId}/device_photos_meta`, { device_photos_meta: photoNameList });

/** What can't be removed stays in the cloud: nobody waits for it. */
export function* removeCloudPhotos(request: RemoveDevicePhotoRequest) {
  if (request.photoNameList.length === 0) return;
  yield* put(Actions.removeDevicePhoto(request));
  try {
    yield* call(deletePhotosInCloud, request);
    yield* put(Actions.removeDevicePhotoSuccess(request));
  } catch (error) {
    VTBugsnag.notify('Photos could not be removed from the cloud', error);
    yield* put(Actions.removeDevicePhotoFailure(request));
  }
}
