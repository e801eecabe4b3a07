import { call, put, takeEvery } from 'typed-redux-saga';
import { httpDelete, safeSaga } from '@/core/http';
import {
  removeDevicePhotosActions as Actions,
  RemoveDevicePhotosActionType as Types,
  type RemoveDevicePhotoRequest,
} from './actions';

type Request = ReturnType<typeof Actions.removeDevicePhoto>;

const deletePhotosInCloud = ({ slug, deviceId, photoNameList }: RemoveDevicePhotoRequest) =>
  httpDelete(`orgs/${slug}/devices/${deviceId}/device_photos_meta`, { device_photos_meta: photoNameList });

function* removePhotos({ payload }: Request) {
  yield* call(deletePhotosInCloud, payload);
  yield* put(Actions.removeDevicePhotoSuccess(payload));
}

function* onRemoveDevicePhotoFailure(_: unknown, { payload }: Request) {
  yield* put(Actions.removeDevicePhotoFailure(payload));
}

export function* watchRemoveDevicePhotosSagas() {
  const progressId = Types.REMOVE_DEVICE_PHOTO;
  yield* takeEvery(progressId, safeSaga(removePhotos, { progressId, onError: onRemoveDevicePhotoFailure }));
}
