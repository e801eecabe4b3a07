// Sends one sensor's waiting photos and notes on the phone what became of each.
import { buffers } from 'redux-saga';
import { actionChannel, call, put, take } from 'typed-redux-saga';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { files } from '@/core/phone/files';
import { selectState } from '@/core/store';
import {
  getPhotosMetadata,
  photoTypeToDBType,
  ReplacePhotoHandlerActions,
  type UploadDeletePhotoData,
  UploadPhotoBlobActions,
  UploadPhotoMetaDataActions,
} from '@/features/device/photos/public';
import { notePhotoAttempt, recordPhotoOutcome, type UploadOfflinePhotosProps } from '@/framework/offline/photos';
import type { OfflinePhotoUploadStatus } from '@/framework/offline/vocabulary';
import { isPhotoUploadInProgress } from '../selectors';
import { buildRequest } from './buildRequest';

const { handleUploadAndReplacePhoto, handleUploadAndReplacePhotoComplete } = ReplacePhotoHandlerActions;
const { uploadPhotoBlobFileFailure, uploadPhotoBlobSuccess, uploadPhotoBlobUploadFailure } = UploadPhotoBlobActions;
const { handleUploadDevicePhotoMetadataFailure: metadataFailure } = UploadPhotoMetaDataActions;

/**
 * Used both as the list of action types to listen to and as the translation into a status. The
 * completion action is missing on purpose of the lookup below: it ends the loop and settles no
 * photo.
 */
const statusAfter: Readonly<Record<string, OfflinePhotoUploadStatus>> = {
  [uploadPhotoBlobSuccess.type]: 'COMPLETED',
  [uploadPhotoBlobUploadFailure.type]: 'BLOB_UPLOAD_FAILURE',
  [uploadPhotoBlobFileFailure.type]: 'BLOB_FILE_NOT_FOUND',
  [metadataFailure.type]: 'METADATA_UPLOAD_FAILURE',
};

type Outcome = ReturnType<
  typeof handleUploadAndReplacePhotoComplete | typeof metadataFailure | typeof uploadPhotoBlobSuccess
>;

/** The photos without an outcome, by their types. */
type OpenPhotos = Map<string, number>;

/**
 * Takes the given types out of the open ones and writes one status for all their keys. The removal
 * happens even if the status isn't written, so recordRest won't judge such a photo a second time.
 */
function* record(open: OpenPhotos, types: readonly string[], status: OfflinePhotoUploadStatus) {
  // Types that are not open add nothing: with open { a: 7 }, the types [a, b] give [7].
  const keys = types.flatMap(type => open.get(type) ?? []);
  types.forEach(type => open.delete(type));
  // Once the phone is offline, a failure says nothing about the photo.
  const counts = status === 'COMPLETED' || (yield* selectState(isPhotoUploadInProgress));
  // Without keys there is nothing to write, as when an outcome is repeated for a type already
  // settled.
  if (counts && keys.length > 0) yield* call(recordPhotoOutcome, keys, status);
}

/** Some never got as far as an upload: mostly their files are gone. */
function* recordRest(sensor: UploadOfflinePhotosProps, open: OpenPhotos) {
  // Each pass removes its own type from the map being walked, which a Map iterator allows without
  // skipping the next one.
  for (const type of open.keys()) {
    const path = (sensor.dbPhotoTypeWithURI[type] ?? '').replace(/^file:\/\//, '');
    const isThere = yield* call(() => files.exists(path));
    // A file that still exists is noted as a failed upload, a missing one as not found.
    yield* record(open, [type], isThere ? 'BLOB_UPLOAD_FAILURE' : 'BLOB_FILE_NOT_FOUND');
  }
}

/**
 * Runs the notes side by side and waits for them all. Uploads whose type isn't open are skipped; a
 * note that fails rejects the whole call.
 */
const noteAttempts = ({ uploads }: UploadDeletePhotoData, open: OpenPhotos) =>
  Promise.all(
    uploads.map(async ({ photoTypeWithIndex, meta }) => {
      const key = open.get(photoTypeToDBType(photoTypeWithIndex));
      if (key !== undefined) await notePhotoAttempt(key, meta.name);
    }),
  );

function* sendAndRecord(
  { slug, deviceId }: UploadOfflinePhotosProps,
  request: UploadDeletePhotoData,
  open: OpenPhotos,
) {
  // Listening starts before the dispatch below, as outcomes may follow it at once. The expanding
  // buffer holds those that arrive while an earlier one is being written.
  const outcomes = yield* actionChannel<Outcome>(
    [...Object.keys(statusAfter), handleUploadAndReplacePhotoComplete.type],
    buffers.expanding(),
  );
  try {
    yield* put(handleUploadAndReplacePhoto(request, deviceId, slug));
    for (;;) {
      const { type, payload } = yield* take(outcomes);
      // Only the completion that carries this very request object ends the loop. That of another
      // request falls through, finds no status in the table and is skipped.
      if ('uploadDeletePhotoData' in payload && payload.uploadDeletePhotoData === request) return;
      const status = statusAfter[type];
      // Drops outcomes of other sensors. The id is turned into a number first, because the
      // comparison is strict: '12' would not equal 12.
      if (!status || payload.slug !== slug || Number(payload.deviceId) !== deviceId) continue;
      const isOne = 'photoTypeWithIndex' in payload;
      // With a photo type in the payload one photo is settled, without it all that are still open.
      yield* record(open, isOne ? [photoTypeToDBType(payload.photoTypeWithIndex)] : [...open.keys()], status);
    }
  } finally {
    // Also reached when taking or recording throws or the saga is cancelled, so the channel
    // doesn't outlive the run.
    outcomes.close();
  }
}

function* readCloudPhotos(sensor: UploadOfflinePhotosProps) {
  try {
    return (yield* call(getPhotosMetadata, sensor)).device_photos_meta;
  } catch {
    // The error goes no further than this: undefined tells upload to record the failure.
    return undefined;
  }
}

function* upload(sensor: UploadOfflinePhotosProps) {
  // The list of what still needs an outcome. Each step below shares this one map, and record
  // shrinks it.
  const open: OpenPhotos = new Map(
    Object.entries(sensor.dbPhotoTypeWithKey).flatMap(([type, key]) => (key === undefined ? [] : [[type, key]])),
  );
  const cloudPhotos = yield* readCloudPhotos(sensor);
  // An empty list from the cloud is not a failure and passes this check; only undefined ends the
  // run here.
  if (!cloudPhotos) return yield* record(open, [...open.keys()], 'METADATA_FETCH_FAILURE');
  const request = yield* call(buildRequest, sensor, cloudPhotos);
  // Has to precede the sending, which removes types from the map by which the keys are looked up.
  yield* call(noteAttempts, request, open);
  yield* sendAndRecord(sensor, request, open);
  // Looks at what is left after the request has completed, so it can't run before or beside the
  // sending.
  yield* recordRest(sensor, open);
}

/** False when the phone couldn't note the outcome. No sensor stops the others. */
export function* uploadSensorPhotos(sensor: UploadOfflinePhotosProps) {
  try {
    yield* upload(sensor);
    // True also when uploads failed, as long as their outcomes could be noted.
    return true;
  } catch (error) {
    VTBugsnag.notify('The outcome of an upload of offline photos could not be noted', error);
    return false;
  }
}
