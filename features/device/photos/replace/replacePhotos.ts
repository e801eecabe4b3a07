// Brings photos to the cloud in place of those that they replace.
import { all, call } from 'typed-redux-saga';
import { holdMediaCache } from '@/core/documents/files';
import { notePredecessors, updatePhotosStatus } from '@/framework/offline/photos';
import { uploadPhotoFile, type FileOutcome } from '../fileUpload/saga';
import { announcePhotos } from '../metadataUpload/saga';
import { removeCloudPhotos } from '../removal/saga';
import type { DevicePhotoMeta, PhotoUpload } from '../replaceRequest';
import type { ReplacePhotoRequest } from './actions';
import { inTurn } from './inTurn';

export type PhotoOutcome = FileOutcome | 'METADATA_UPLOAD_FAILURE';

/** Before the cloud hears of it: a later try removes what this one leaves there. False when it must not go any more. */
const isStillWanted = async ({ dbPhotoKey, meta, replaces }: PhotoUpload): Promise<boolean> =>
  dbPhotoKey === undefined || notePredecessors(dbPhotoKey, [meta.name, ...replaces]);

/** A refusal costs a photo that waits on the phone one of its tries, a silent line doesn't. */
function* settle({ dbPhotoKey }: PhotoUpload, outcome: PhotoOutcome) {
  if (dbPhotoKey !== undefined && outcome !== 'unanswered') yield* call(updatePhotosStatus, [dbPhotoKey], outcome);
  return outcome;
}

function* sendFile(request: ReplacePhotoRequest, upload: PhotoUpload, entries: readonly DevicePhotoMeta[]) {
  const { slug, deviceId, isFromDeviceSettings: isShowErrorToast } = request;
  const { uri, meta, replaces } = upload;
  const entry = entries.find(({ view, index = 0 }) => view === meta.view && index === meta.index);
  const file = { slug, deviceId, devicePhotosMeta: { ...meta, ...entry }, uri, isShowErrorToast };
  const outcome = yield* settle(upload, yield* uploadPhotoFile(file));
  // One by one: a name that the cloud doesn't know must not save the others.
  if (outcome === 'COMPLETED')
    for (const name of replaces) yield* removeCloudPhotos({ slug, deviceId, photoNameList: [name] });
  return outcome;
}

function* sendAll(request: ReplacePhotoRequest, uploads: readonly PhotoUpload[]) {
  if (uploads.length === 0) return [];
  const { slug, deviceId, isFromDeviceSettings: isShowErrorToast } = request;
  const uploadDevicePhotosMetaList = uploads.map(({ meta }) => meta);
  const entries = yield* announcePhotos({ slug, deviceId, uploadDevicePhotosMetaList, isShowErrorToast });
  return yield* all(
    uploads.map(upload =>
      call(function* send() {
        return typeof entries === 'string' ? yield* settle(upload, entries) : yield* sendFile(request, upload, entries);
      }),
    ),
  );
}

function* replace(request: ReplacePhotoRequest) {
  const { slug, deviceId, uploadDeletePhotoData } = request;
  const releaseCache = holdMediaCache();
  try {
    const wanted = yield* call(() => Promise.all(uploadDeletePhotoData.uploads.map(isStillWanted)));
    const outcomes = yield* sendAll(
      request,
      uploadDeletePhotoData.uploads.filter((_, place) => wanted[place]),
    );
    yield* removeCloudPhotos({ slug, deviceId, photoNameList: uploadDeletePhotoData.deletions });
    return outcomes;
  } finally {
    releaseCache();
  }
}

/** Answers with what became of each photo. One request after another for each sensor, whoever asks. */
export const replacePhotos = (request: ReplacePhotoRequest) =>
  inTurn(`${request.slug}/${Number(request.deviceId)}`, () => replace(request));
