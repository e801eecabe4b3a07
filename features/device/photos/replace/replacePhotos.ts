// Brings photos to the cloud in place of those that they replace.
import { all, call } from 'typed-redux-saga';
import { holdMediaCache } from '@/core/documents/files';
import { notePhotoArrived, notePredecessors } from '@/framework/offline/photoNames';
import { uploadPhotoFile } from '../fileUpload/saga';
import { announcePhotos } from '../metadataUpload/saga';
import { removeForUser } from '../removal/saga';
import type { DevicePhotoMeta, PhotoUpload } from '../replaceRequest';
import type { ReplacePhotoRequest } from './actions';
import { inTurn } from './inTurn';
import { type PhotoOutcome, settleArrived, settleUnsent } from './settle';

/**
 * Stores the photo's name before the upload, so that a later try can delete what this one may leave in the cloud.
 * Returns false if the photo was replaced meanwhile and must not be sent.
 */
const isStillWanted = async (request: ReplacePhotoRequest, upload: PhotoUpload): Promise<boolean> => {
  const { dbPhotoKey, meta, replaces } = upload;
  // A photo without a row has nothing to note and is wanted at once. For one with a row, its own
  // new name is stored next to the names it replaces.
  const isKept = dbPhotoKey === undefined || (await notePredecessors(dbPhotoKey, [meta.name, ...replaces]));
  // The settings still send a photo whose row no longer wants it; the queue drops it.
  return isKept || request.isFromDeviceSettings;
};

function* sendFile(request: ReplacePhotoRequest, upload: PhotoUpload, entries: readonly DevicePhotoMeta[]) {
  const { slug, deviceId } = request;
  // A kept request stays silent here, since its outcomes go back to the saga, which shows one
  // message for all of them.
  const isShowErrorToast = request.isFromDeviceSettings && !request.isKept;
  const { uri, meta, replaces, dbPhotoKey } = upload;
  // An entry without an index counts as place 0. If none matches, the spread below adds nothing
  // and the photo goes up with its own meta.
  const entry = entries.find(({ view, index = 0 }) => view === meta.view && index === meta.index);
  // The entry's fields win over the photo's own, so view and name are read back from this merged
  // meta after the upload.
  const file = { slug, deviceId, devicePhotosMeta: { ...meta, ...entry }, uri, replaces, isShowErrorToast };
  const outcome = yield* uploadPhotoFile(file);
  if (outcome !== 'COMPLETED') return yield* settleUnsent(request, upload, outcome);
  // Noted before the replaced photos are removed, under the name the phone gave.
  if (dbPhotoKey !== undefined) yield* call(notePhotoArrived, dbPhotoKey, meta.name);
  const { view, name } = file.devicePhotosMeta;
  const replacesItsKind = request.isFromDeviceSettings;
  return yield* settleArrived(request, { view, name, replaces, dbPhotoKey, replacesItsKind });
}

function* sendAll(request: ReplacePhotoRequest, uploads: readonly PhotoUpload[]) {
  if (uploads.length === 0) return [];
  const { slug, deviceId } = request;
  const isShowErrorToast = request.isFromDeviceSettings && !request.isKept;
  const uploadDevicePhotosMetaList = uploads.map(({ meta }) => meta);
  const entries = yield* announcePhotos({ slug, deviceId, uploadDevicePhotosMetaList, isShowErrorToast });
  // Photos go up side by side, and their outcomes keep the order of the uploads.
  return yield* all(
    uploads.map(upload =>
      call(function* send() {
        // A string in place of the list is the failure of the whole announcement, so each photo is
        // settled with it and no file is sent.
        if (typeof entries === 'string') return yield* settleUnsent(request, upload, entries);
        return yield* sendFile(request, upload, entries);
      }),
    ),
  );
}

function* replace(request: ReplacePhotoRequest) {
  const { slug, deviceId, uploadDeletePhotoData, arrived = [] } = request;
  const releaseCache = holdMediaCache();
  try {
    const { uploads, deletions } = uploadDeletePhotoData;
    // All names are stored before the first photo is announced. The answers are matched to the
    // uploads by their place in the list.
    const wanted = yield* call(() => Promise.all(uploads.map(upload => isStillWanted(request, upload))));
    const outcomes: PhotoOutcome[] = yield* sendAll(
      request,
      uploads.filter((_, place) => wanted[place]),
    );
    // These need no upload, only the removal of what they replace. They go one by one, and their
    // outcomes follow those of the uploads.
    for (const photo of arrived) outcomes.push(yield* settleArrived(request, photo));
    yield* removeForUser({ slug, deviceId, photoNameList: deletions });
    return outcomes;
  } finally {
    // Runs after an error or a cancelled saga as well, so the hold on the cache does not outlast
    // the request.
    releaseCache();
  }
}

/** Answers with what became of each photo. One request after another for each sensor, whoever asks. */
export const replacePhotos = (request: ReplacePhotoRequest) => inTurn(Number(request.deviceId), () => replace(request));
