import { call, put, takeEvery } from 'typed-redux-saga';
import { httpPost, safeSaga, showToast } from '@/core/http';
import { hasAnswer } from '../hasAnswer';
import type { PhotosMetadataAnswer } from '../metadataFetch/actions';
import {
  type MetadataUploadRequest,
  UploadPhotoMetaDataActions as Actions,
  UploadPhotoMetaddataActionTypes as Types,
} from './actions';

type Request = ReturnType<typeof Actions.uploadDevicePhotoMetadata>;

const postMetadata = ({ slug, deviceId, uploadDevicePhotosMetaList }: MetadataUploadRequest) =>
  httpPost<PhotosMetadataAnswer>(
    `orgs/${slug}/devices/${deviceId}/device_photos_meta`,
    { device_photos_meta: uploadDevicePhotosMetaList },
    { count: 0, timeoutMs: 60_000 },
  );

function* uploadMetadata({ payload }: Request) {
  const metadataResponse = yield* call(postMetadata, payload);
  const { slug, deviceId } = payload;
  yield* put(Actions.handleUploadDevicePhotoMetadataSuccess({ slug, deviceId, metadataResponse }));
}

function* metadataRefused(error: unknown, { payload: { slug, deviceId, isShowErrorToast } }: Request) {
  if (isShowErrorToast) yield* put(showToast('Error', 'Unable to update photo metadata, please try again.', 'error'));
  const metadataResponse = { device_photos_meta: [] };
  const isUnanswered = !hasAnswer(error);
  yield* put(Actions.handleUploadDevicePhotoMetadataFailure({ slug, deviceId, metadataResponse, isUnanswered }));
}

export function* watchUploadDevicePhotoMetadataSaga() {
  const upload = safeSaga(uploadMetadata, { onError: metadataRefused });
  yield* takeEvery(Types.UPLOAD_DEVICE_PHOTO_METADATA_PROGRESS, upload);
}
