import { call, put } from 'typed-redux-saga';
import { httpPost } from '@/core/api/verbs';
import { isPassing } from '@/core/api/failures';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { readPhotosAnswer } from '../metadataFetch/readAnswer';
import { type MetadataUploadRequest, UploadPhotoMetaDataActions as Actions } from './actions';

const postMetadata = async ({ slug, deviceId, uploadDevicePhotosMetaList }: MetadataUploadRequest) =>
  readPhotosAnswer(
    await httpPost(
      `orgs/${slug}/devices/${deviceId}/device_photos_meta`,
      { device_photos_meta: uploadDevicePhotosMetaList },
      { count: 0, timeoutMs: 60_000 },
    ),
  );

/** Names new photos to the cloud. Answers with its entry for each, or with the reason why there are none. */
export function* announcePhotos(request: MetadataUploadRequest) {
  const { slug, deviceId } = request;
  yield* put(Actions.uploadDevicePhotoMetadata(request));
  try {
    const metadataResponse = yield* call(postMetadata, request);
    yield* put(Actions.handleUploadDevicePhotoMetadataSuccess({ slug, deviceId, metadataResponse }));
    return metadataResponse.device_photos_meta;
  } catch (error) {
    VTBugsnag.notify('New photos could not be announced', error);
    const message = 'Unable to update photo metadata, please try again.';
    if (request.isShowErrorToast) yield* put(toast({ title: 'Error', message, kind: 'error' }));
    const metadataResponse = { device_photos_meta: [] };
    yield* put(Actions.handleUploadDevicePhotoMetadataFailure({ slug, deviceId, metadataResponse }));
    return isPassing(error) ? ('unjudged' as const) : ('METADATA_UPLOAD_FAILURE' as const);
  }
}
