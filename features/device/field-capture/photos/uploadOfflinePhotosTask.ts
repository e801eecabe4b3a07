// Sends one sensor's waiting photos and notes on the phone what became of each.
import { buffers } from 'redux-saga';
import { actionChannel, call, put, take } from 'typed-redux-saga';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { files } from '@/core/phone/files';
import { selectState } from '@/core/store';
import {
  getPhotosMetadata,
  hasAnswer,
  photoTypeToDBType,
  ReplacePhotoHandlerActions,
  type UploadDeletePhotoData,
  type UploadPhotoBlobActions,
  UploadPhotoBlobActionTypes,
  type UploadPhotoMetaDataActions,
  UploadPhotoMetaddataActionTypes,
} from '@/features/device/photos/public';
import { notePhotoAttempt, updatePhotosStatus, type UploadOfflinePhotosProps } from '@/framework/offline/photos';
import type { OfflinePhotoUploadStatus } from '@/framework/offline/vocabulary';
import { isPhotoUploadInProgress } from '../selectors';
import { buildRequest } from './buildRequest';

const { handleUploadAndReplacePhoto, handleUploadAndReplacePhotoComplete } = ReplacePhotoHandlerActions;

/**
 * The keys serve twice: they are the action types that the channel listens to, and they give the
 * status for each. An action type without an entry here settles no photo.
 */
const statusAfter: Readonly<Record<string, OfflinePhotoUploadStatus>> = {
  [UploadPhotoBlobActionTypes.UPLOAD_PHOTO_BLOB_SUCCESS]: 'COMPLETED',
  [UploadPhotoBlobActionTypes.UPLOAD_PHOTO_BLOB_UPLOAD_FAILURE]: 'BLOB_UPLOAD_FAILURE',
  [UploadPhotoBlobActionTypes.UPLOAD_PHOTO_BLOB_FILE_FAILURE]: 'BLOB_FILE_NOT_FOUND',
  [UploadPhotoMetaddataActionTypes.UPLOAD_DEVICE_PHOTO_METADATA_FAILURE]: 'METADATA_UPLOAD_FAILURE',
};

type Outcome = ReturnType<
  | typeof handleUploadAndReplacePhotoComplete
  | typeof UploadPhotoBlobActions.uploadPhotoBlobSuccess
  | typeof UploadPhotoMetaDataActions.handleUploadDevicePhotoMetadataFailure
>;

/** What is known of a sensor's photos while they are sent. */
interface Sending {
  /** The photos without an outcome: their keys by their types. */
  open: Map<string, number>;
  /** The line was cut or silent, which says nothing about the photos. */
  isUnanswered: boolean;
}

/**
 * Settles the given types: takes them out of the open ones and writes the status for their keys.
 * With open { a: 7, b: 8 } and types [a], key 7 is written and { b: 8 } stays open. A failure that
 * isn't known to count is still taken out, so its stored status remains as it was.
 */
function* record(sending: Sending, types: readonly string[], status: OfflinePhotoUploadStatus, isUnanswered = false) {
  // A type that is no longer open yields no key, so a second outcome for the same photo writes
  // nothing.
  const keys = types.flatMap(type => sending.open.get(type) ?? []);
  types.forEach(type => sending.open.delete(type));
  // Once set it stays set, so one unanswered request marks the whole run.
  sending.isUnanswered ||= isUnanswered;
  // Once the phone is offline, nothing is known but what has arrived.
  const isKnown = status === 'COMPLETED' || (yield* selectState(isPhotoUploadInProgress));
  if (isKnown && keys.length > 0)
    yield* call(updatePhotosStatus, keys, status, status !== 'COMPLETED' && !isUnanswered);
}

/** Some never got as far as an upload: mostly their files are gone. */
function* recordRest(sensor: UploadOfflinePhotosProps, sending: Sending) {
  // record deletes the current type while this loop runs. The iterator of a Map copes with that
  // and goes on to the next key.
  for (const type of sending.open.keys()) {
    const path = (sensor.dbPhotoTypeWithURI[type] ?? '').replace(/^file:\/\//, '');
    const isThere = yield* call(() => files.exists(path));
    yield* record(sending, [type], isThere ? 'BLOB_UPLOAD_FAILURE' : 'BLOB_FILE_NOT_FOUND');
  }
}

/**
 * Notes an attempt for each upload whose type is still open, under the name that the photo gets in
 * its metadata. If one note fails, the whole call fails, and upload ends before anything is sent.
 */
const noteAttempts = ({ uploads }: UploadDeletePhotoData, { open }: Sending) =>
  Promise.all(
    uploads.map(async ({ photoTypeWithIndex, meta }) => {
      const key = open.get(photoTypeToDBType(photoTypeWithIndex));
      if (key !== undefined) await notePhotoAttempt(key, meta.name);
    }),
  );

function* sendAndRecord(sensor: UploadOfflinePhotosProps, request: UploadDeletePhotoData, sending: Sending) {
  const { slug, deviceId } = sensor;
  // The channel is opened before the request is dispatched, so that an outcome reported at once
  // isn't missed. Its buffer grows, and so keeps outcomes that come in while record is still
  // writing.
  const outcomes = yield* actionChannel<Outcome>(
    [...Object.keys(statusAfter), handleUploadAndReplacePhotoComplete.type],
    buffers.expanding(),
  );
  try {
    yield* put(handleUploadAndReplacePhoto(request, deviceId, slug));
    for (;;) {
      const { type, payload } = yield* take(outcomes);
      if ('uploadDeletePhotoData' in payload) {
        // The end is recognised by the identity of the request object, so the request must be
        // dispatched as it is and not as a copy. The completion of another request is passed over.
        if (payload.uploadDeletePhotoData === request) return;
        continue;
      }
      const status = statusAfter[type];
      // Outcomes of other sensors come through the same channel. The id in the payload is
      // converted first, so '12' matches 12.
      if (!status || payload.slug !== slug || Number(payload.deviceId) !== deviceId) continue;
      const isOne = 'photoTypeWithIndex' in payload;
      // An outcome that names no photo holds for the whole sensor, and so settles whatever is
      // still open.
      const types = isOne ? [photoTypeToDBType(payload.photoTypeWithIndex)] : [...sending.open.keys()];
      yield* record(sending, types, status, payload.isUnanswered);
    }
  } finally {
    // Runs on the normal return as well as on an error or a cancellation; otherwise the channel
    // would go on collecting actions.
    outcomes.close();
  }
}

function* readCloudPhotos(sensor: UploadOfflinePhotosProps, sending: Sending) {
  try {
    return (yield* call(getPhotosMetadata, sensor)).device_photos_meta;
  } catch (error) {
    console.warn(
      'uploadOfflinePhotosSaga FETCH_DEVICE_PHOTOS_METADATA_FAILURE, skipping photo upload: ',
      describeError(error),
    );
    // Settles all open photos at once, so the caller has nothing left to record. An error without
    // an answer also marks the run as unanswered.
    yield* record(sending, [...sending.open.keys()], 'METADATA_FETCH_FAILURE', !hasAnswer(error));
    return undefined;
  }
}

function* upload(sensor: UploadOfflinePhotosProps, sending: Sending) {
  console.debug('uploadOfflinePhotosSaga called', `${sensor.slug}/${sensor.deviceId}`);
  const cloudPhotos = yield* readCloudPhotos(sensor, sending);
  // Only undefined stops here, after the failure was recorded. An empty list is truthy, so a
  // sensor without photos in the cloud goes on to its upload.
  if (!cloudPhotos) return;
  console.debug('uploadOfflinePhotosSaga FETCH_DEVICE_PHOTOS_METADATA_SUCCESS: ', cloudPhotos.length);
  const request = yield* call(buildRequest, sensor, cloudPhotos);
  console.debug('UploadDeletePhotoData offline photos ', request.uploads.length, request.deletions.length);
  // The attempts are noted before the sending, while the types are still open: sendAndRecord
  // removes them, and their keys could not be found afterwards.
  yield* call(noteAttempts, request, sending);
  yield* sendAndRecord(sensor, request, sending);
  // Must come last: whatever is open once the request has completed had no outcome of its own.
  yield* recordRest(sensor, sending);
}

/** "unrecorded": the phone couldn't note the outcome. No sensor stops the others. */
export function* uploadOfflinePhotosTask(sensor: UploadOfflinePhotosProps) {
  const keys = Object.entries(sensor.dbPhotoTypeWithKey);
  const sending: Sending = {
    open: new Map(keys.flatMap(([type, key]) => (key === undefined ? [] : [[type, key]]))),
    isUnanswered: false,
  };
  try {
    yield* upload(sensor, sending);
    // 'recorded' says that the run came to its end, not that the photos arrived: failures that
    // were written down count as well.
    return sending.isUnanswered ? 'unanswered' : 'recorded';
  } catch (error) {
    VTBugsnag.notify('The outcome of an upload of offline photos could not be noted', error);
    return 'unrecorded';
  }
}
