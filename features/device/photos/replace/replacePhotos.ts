// Brings photos to the cloud in place of those that they replace.
import { all, call } from 'typed-redux-saga';
import { holdMediaCache } from '@/core/documents/files';
import { describeError } from '@/core/logging/describeError';
import { notePredecessors } from '@/framework/offline/photoNames';
import { updatePhotosStatus } from '@/framework/offline/photoUploads';
import { uploadPhotoFile, type FileOutcome } from '../fileUpload/saga';
import { getPhotosMetadata } from '../metadataFetch/photosMetadata';
import { announcePhotos } from '../metadataUpload/saga';
import { removeCloudPhotos, removeForUser } from '../removal/saga';
import type { DevicePhotoMeta, PhotoUpload } from '../replaceRequest';
import type { ReplacePhotoRequest } from './actions';
import { inTurn } from './inTurn';

type PhotoOutcome = FileOutcome | 'METADATA_UPLOAD_FAILURE';

/**
 * Stores the photo's name before the upload, so that a later try can delete what this one may leave in the cloud.
 * Returns false if the photo was replaced meanwhile and must not be sent.
 */
const isStillWanted = async (request: ReplacePhotoRequest, upload: PhotoUpload): Promise<boolean> => {
  const { dbPhotoKey, meta, replaces } = upload;
  const isKept = dbPhotoKey === undefined || (await notePredecessors(dbPhotoKey, [meta.name, ...replaces]));
  return isKept || request.isFromDeviceSettings;
};

/**
 * Stores the outcome for a photo that waits on the phone. Only a judgement of the cloud counts as one of its tries.
 * Uploads from the settings only store a success: the queue takes over what they couldn't send.
 */
function* settle(request: ReplacePhotoRequest, { dbPhotoKey }: PhotoUpload, outcome: PhotoOutcome) {
  const isNews = outcome === 'COMPLETED' || (outcome !== 'unjudged' && !request.isFromDeviceSettings);
  if (dbPhotoKey !== undefined && isNews) yield* call(updatePhotosStatus, [dbPhotoKey], outcome);
  return outcome;
}

/** One request for each name: the cloud refuses a whole request if it doesn't know one of its names. */
function* removeEach({ slug, deviceId }: ReplacePhotoRequest, names: readonly string[]) {
  for (const name of names) yield* removeCloudPhotos({ slug, deviceId, photoNameList: [name] });
}

/**
 * A mandatory photo is the only one of its kind. The settings may not know of an older one: their list could not be
 * read, or that photo was still on its way. A newer one is a colleague's.
 */
function* removeOthersOfKind(request: ReplacePhotoRequest, { view, name }: DevicePhotoMeta) {
  if (!request.isFromDeviceSettings || view === 'additional_photo') return;
  try {
    const { device_photos_meta: list } = yield* call(getPhotosMetadata, request);
    const ofKind = list.filter(photo => photo.view === view).map(photo => photo.name);
    // If the new photo isn't among them, nobody can tell which are older.
    yield* removeEach(request, ofKind.slice(0, Math.max(0, ofKind.indexOf(name))));
  } catch (error) {
    console.warn('Other photos of this kind may be left in the cloud', describeError(error));
  }
}

function* sendFile(request: ReplacePhotoRequest, upload: PhotoUpload, entries: readonly DevicePhotoMeta[]) {
  const { slug, deviceId } = request;
  const isShowErrorToast = request.isFromDeviceSettings && !request.isKept;
  const { uri, meta, replaces } = upload;
  const entry = entries.find(({ view, index = 0 }) => view === meta.view && index === meta.index);
  const file = { slug, deviceId, devicePhotosMeta: { ...meta, ...entry }, uri, replaces, isShowErrorToast };
  const outcome = yield* settle(request, upload, yield* uploadPhotoFile(file));
  if (outcome !== 'COMPLETED') return outcome;
  yield* removeEach(request, replaces);
  yield* removeOthersOfKind(request, file.devicePhotosMeta);
  return outcome;
}

function* sendAll(request: ReplacePhotoRequest, uploads: readonly PhotoUpload[]) {
  if (uploads.length === 0) return [];
  const { slug, deviceId } = request;
  const isShowErrorToast = request.isFromDeviceSettings && !request.isKept;
  const uploadDevicePhotosMetaList = uploads.map(({ meta }) => meta);
  const entries = yield* announcePhotos({ slug, deviceId, uploadDevicePhotosMetaList, isShowErrorToast });
  return yield* all(
    uploads.map(upload =>
      call(function* send() {
        if (typeof entries === 'string') return yield* settle(request, upload, entries);
        return yield* sendFile(request, upload, entries);
      }),
    ),
  );
}

function* replace(request: ReplacePhotoRequest) {
  const { slug, deviceId, uploadDeletePhotoData } = request;
  const releaseCache = holdMediaCache();
  try {
    const { uploads, deletions } = uploadDeletePhotoData;
    const wanted = yield* call(() => Promise.all(uploads.map(upload => isStillWanted(request, upload))));
    const outcomes = yield* sendAll(
      request,
      uploads.filter((_, place) => wanted[place]),
    );
    yield* removeForUser({ slug, deviceId, photoNameList: deletions });
    return outcomes;
  } finally {
    releaseCache();
  }
}

/** Answers with what became of each photo. One request after another for each sensor, whoever asks. */
export const replacePhotos = (request: ReplacePhotoRequest) =>
  inTurn(`${request.slug}/${Number(request.deviceId)}`, () => replace(request));
