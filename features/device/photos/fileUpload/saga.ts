import { call, put, takeEvery } from 'typed-redux-saga';
import { fileUploadPut, safeSaga, showToast } from '@/core/http';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { uriToBlob } from '@/core/documents/files';
import {
  type BlobUploadResult,
  UploadPhotoBlobActions as Actions,
  UploadPhotoBlobActionTypes as Types,
} from './actions';

const headers = { 'Content-Type': 'image/jpeg', 'Content-Disposition': 'attachment' };

/** Answers with the status, or nothing when the line was cut or silent. */
const putFile = async (url: string, file: Blob): Promise<number | undefined> => {
  try {
    return (await fileUploadPut(url, file, headers)).status;
  } catch {
    return undefined;
  }
};

type Request = ReturnType<typeof Actions.uploadPhotoBlob>;

const resultOf = ({ slug, deviceId, devicePhotosMeta: { view, index } }: Request['payload']): BlobUploadResult => ({
  slug,
  deviceId,
  photoTypeWithIndex: { type: view, additionalPhotoIndex: index },
});

function* readFile({ payload }: Request) {
  try {
    return yield* call(uriToBlob, payload.uri);
  } catch (error) {
    VTBugsnag.notify('Error in Blob uploading:', error);
    if (payload.isShowErrorToast)
      yield* put(showToast('Error', 'Unable to parse photo data before uploading, please try again.', 'error'));
    yield* put(Actions.uploadPhotoBlobFileFailure(resultOf(payload)));
    return undefined;
  }
}

function* reportFailure({ payload }: Request, problem: unknown, isUnanswered = false) {
  VTBugsnag.notify('Error in photo upload, response:', problem);
  if (payload.isShowErrorToast) yield* put(showToast('Error', 'Error in uploading photo, please try again.', 'error'));
  yield* put(Actions.uploadPhotoBlobUploadFailure({ ...resultOf(payload), isUnanswered }));
}

function* uploadFile(request: Request) {
  const { devicePhotosMeta, uri } = request.payload;
  const { put_object_url: url, name } = devicePhotosMeta;
  if (!url || !uri) return yield* reportFailure(request, 'Either putObjectURL or locallySelectedURI is empty');
  const file = yield* readFile(request);
  if (!file) return undefined;
  const status = yield* call(putFile, url, file);
  if (status !== 200) return yield* reportFailure(request, status, status === undefined);
  yield* put(Actions.uploadPhotoBlobSuccess({ ...resultOf(request.payload), uploadedImageName: name }));
  return undefined;
}

function* uploadFailed(error: unknown, request: Request) {
  yield* reportFailure(request, error);
}

export function* watchUploadPhotoBlobSaga() {
  yield* takeEvery(Types.UPLOAD_PHOTO_BLOB_PROGRESS, safeSaga(uploadFile, { onError: uploadFailed }));
}
