import { call, put, takeEvery } from 'typed-redux-saga';
import { httpGet, safeSaga, showAPIErrorToast } from '@/core/http';
import { FetchDevicePhotosMetadataActions as Actions, FetchDevicePhotosMetadataActionTypes as Types } from './actions';
import { readPhotosAnswer } from './readAnswer';

/** Also for callers that leave the store alone. A try without an answer must not hold up the photos behind it. */
export const getPhotosMetadata = async ({ slug, deviceId }: { slug: string; deviceId: number | string }) =>
  readPhotosAnswer(
    await httpGet(`orgs/${slug}/devices/${deviceId}/device_photos_meta`, null, {
      count: 3,
      delay: 1000,
      timeoutMs: 30_000,
    }),
  );

type Request = ReturnType<typeof Actions.fetchDevicePhotoMetadata>;

function* fetchMetadata({ payload }: Request) {
  const answer = yield* call(getPhotosMetadata, payload);
  yield* put(Actions.fetchDevicePhotoMetadataSuccess(answer, payload.slug, payload.deviceId));
}

function* handleFetchPhotoMetadataError(error: unknown, { payload }: Request) {
  yield* put(Actions.fetchDevicePhotoMetadataFailure(payload.slug, payload.deviceId));
  return yield* showAPIErrorToast(error);
}

export function* watchFetchDevicePhotosMetadataSagas() {
  const progressId = Types.FETCH_DEVICE_PHOTOS_METADATA;
  yield* takeEvery(progressId, safeSaga(fetchMetadata, { progressId, onError: handleFetchPhotoMetadataError }));
}
