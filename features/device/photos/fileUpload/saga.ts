import { call, put } from 'typed-redux-saga';
import { uriToBlob } from '@/core/documents/files';
import { fileUploadPut } from '@/core/api/verbs';
import { kindOfStatus } from '@/core/api/failures';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { files } from '@/core/phone/files';
import { type BlobUploadRequest, type BlobUploadResult, UploadPhotoBlobActions as Actions } from './actions';

/** "unjudged" means that the file store was out of reach or too busy. The photo itself may be fine. */
export type FileOutcome = 'COMPLETED' | 'BLOB_UPLOAD_FAILURE' | 'BLOB_FILE_NOT_FOUND' | 'unjudged';

const headers = { 'Content-Type': 'image/jpeg', 'Content-Disposition': 'attachment' };

const putFile = async (url: string, file: Blob): Promise<FileOutcome> => {
  try {
    const { status } = await fileUploadPut(url, file, headers);
    if (status !== 200) VTBugsnag.notify('Error in photo upload, response:', status);
    if (status === 200) return 'COMPLETED';
    return kindOfStatus(status) === 'refusal' ? 'BLOB_UPLOAD_FAILURE' : 'unjudged';
  } catch (error) {
    VTBugsnag.notify('Error in photo upload, no response:', error);
    return 'unjudged';
  }
};

const send = async ({ devicePhotosMeta: { put_object_url: url }, uri }: BlobUploadRequest): Promise<FileOutcome> => {
  // A photo that the cloud forgot to answer for has no address.
  if (!url) return 'BLOB_UPLOAD_FAILURE';
  try {
    return await putFile(url, await uriToBlob(uri));
  } catch (error) {
    VTBugsnag.notify('Error in Blob uploading:', error);
    // A phone that is locked or short of memory can't read what it still has: another try may.
    return (await files.exists(uri)) ? 'BLOB_UPLOAD_FAILURE' : 'BLOB_FILE_NOT_FOUND';
  }
};

const uploadFailed = 'Error in uploading photo, please try again.';
const failures = {
  BLOB_UPLOAD_FAILURE: { tell: Actions.uploadPhotoBlobUploadFailure, message: uploadFailed },
  unjudged: { tell: Actions.uploadPhotoBlobUploadFailure, message: uploadFailed },
  BLOB_FILE_NOT_FOUND: {
    tell: Actions.uploadPhotoBlobFileFailure,
    message: 'Unable to parse photo data before uploading, please try again.',
  },
};

/** Puts one photo's file where the cloud said. */
export function* uploadPhotoFile(request: BlobUploadRequest) {
  const { slug, deviceId, devicePhotosMeta, uri, replaces } = request;
  const { name, view: type, index: additionalPhotoIndex } = devicePhotosMeta;
  const result: BlobUploadResult = {
    slug,
    deviceId,
    uri,
    replaces,
    photoTypeWithIndex: { type, additionalPhotoIndex },
  };
  yield* put(Actions.uploadPhotoBlob(request));
  const outcome = yield* call(send, request);
  if (outcome === 'COMPLETED') {
    yield* put(Actions.uploadPhotoBlobSuccess({ ...result, uploadedImageName: name }));
    return outcome;
  }
  const { tell, message } = failures[outcome];
  if (request.isShowErrorToast) yield* put(toast({ title: 'Error', message, kind: 'error' }));
  yield* put(tell(result));
  return outcome;
}
