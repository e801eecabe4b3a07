// One request after another for each sensor: answers name only the sensor and the photo's place.
import { buffers, type Channel, channel, type TakeableChannel } from 'redux-saga';
import { actionChannel, call, fork, put, take, takeEvery } from 'typed-redux-saga';
import { REPLACE_PHOTO_PROCESS_ID, removeProgressFor, safeSaga, showProgressFor } from '@/core/http';
import { holdMediaCache } from '@/core/documents/files';
import { UploadPhotoBlobActions, UploadPhotoBlobActionTypes } from '../fileUpload/actions';
import { UploadPhotoMetaDataActions, UploadPhotoMetaddataActionTypes } from '../metadataUpload/actions';
import { photoTypeToDBType } from '../photoTypes';
import { removeDevicePhotosActions } from '../removal/actions';
import type { PhotoDeletion, PhotoUpload } from '../replaceRequest';
import { ReplacePhotoHandlerActions as Actions } from './actions';

type Request = ReturnType<typeof Actions.handleUploadAndReplacePhoto>;
type Device = Pick<Request['payload'], 'slug' | 'deviceId'>;

type MetadataAnswer = ReturnType<
  | typeof UploadPhotoMetaDataActions.handleUploadDevicePhotoMetadataFailure
  | typeof UploadPhotoMetaDataActions.handleUploadDevicePhotoMetadataSuccess
>;
type FileAnswer = ReturnType<typeof UploadPhotoBlobActions.uploadPhotoBlobSuccess>;

const { UPLOAD_DEVICE_PHOTO_METADATA_FAILURE, UPLOAD_DEVICE_PHOTO_METADATA_SUCCESS } = UploadPhotoMetaddataActionTypes;
const metadataAnswers = [UPLOAD_DEVICE_PHOTO_METADATA_SUCCESS, UPLOAD_DEVICE_PHOTO_METADATA_FAILURE];
const fileAnswers = [
  UploadPhotoBlobActionTypes.UPLOAD_PHOTO_BLOB_SUCCESS,
  UploadPhotoBlobActionTypes.UPLOAD_PHOTO_BLOB_UPLOAD_FAILURE,
  UploadPhotoBlobActionTypes.UPLOAD_PHOTO_BLOB_FILE_FAILURE,
];

const deviceKey = ({ slug, deviceId }: Device) => `${slug}/${Number(deviceId)}`;
const placeOf = ({ photoTypeWithIndex }: Pick<PhotoUpload, 'photoTypeWithIndex'>) =>
  photoTypeToDBType(photoTypeWithIndex);

function* remove({ slug, deviceId }: Device, deletions: readonly PhotoDeletion[]) {
  if (deletions.length === 0) return;
  const photoNameList = deletions.map(({ name }) => name);
  const photoTypeWithIndexList = deletions.map(({ photoTypeWithIndex }) => photoTypeWithIndex);
  yield* put(removeDevicePhotosActions.removeDevicePhoto({ slug, deviceId, photoNameList, photoTypeWithIndexList }));
}

/** Answers with the cloud's entry for each photo, or nothing when the cloud refused them. */
function* announce({ slug, deviceId, uploadDeletePhotoData, isFromDeviceSettings }: Request['payload']) {
  yield* put(
    UploadPhotoMetaDataActions.uploadDevicePhotoMetadata({
      slug,
      deviceId,
      uploadDevicePhotosMetaList: uploadDeletePhotoData.uploads.map(({ meta }) => meta),
      isShowErrorToast: isFromDeviceSettings,
    }),
  );
  for (;;) {
    const { type, payload } = yield* take<MetadataAnswer>(metadataAnswers);
    if (deviceKey(payload) !== deviceKey({ slug, deviceId })) continue;
    return type === UPLOAD_DEVICE_PHOTO_METADATA_SUCCESS ? payload.metadataResponse.device_photos_meta : undefined;
  }
}

/** Announces the new photos and sends each file where the cloud wants it. False when the cloud refused them. */
function* handleMetadataActionHelper(request: Request['payload']) {
  const entries = yield* announce(request);
  if (!entries) return false;
  const { slug, deviceId, uploadDeletePhotoData, isFromDeviceSettings: isShowErrorToast } = request;
  for (const { uri, meta } of uploadDeletePhotoData.uploads) {
    const entry = entries.find(({ view, index = 0 }) => view === meta.view && index === meta.index);
    // A photo that the cloud forgot to answer for has no address, and so fails like others.
    const devicePhotosMeta = { ...meta, ...entry };
    yield* put(UploadPhotoBlobActions.uploadPhotoBlob({ slug, deviceId, devicePhotosMeta, uri, isShowErrorToast }));
  }
  return true;
}

/** The photo that a new one replaces goes as soon as the new one is there. */
function* handleUploadBlobHelper(
  request: Request['payload'],
  replaced: readonly PhotoDeletion[],
  answers: TakeableChannel<FileAnswer>,
) {
  const waiting = new Set(request.uploadDeletePhotoData.uploads.map(placeOf));
  while (waiting.size > 0) {
    const { payload } = yield* take(answers);
    if (deviceKey(payload) !== deviceKey(request) || !waiting.delete(placeOf(payload))) continue;
    const old = replaced.filter(
      deletion => placeOf(deletion) === placeOf(payload) && deletion.name !== payload.uploadedImageName,
    );
    // One by one: a name that the cloud doesn't know must not save the others.
    if (payload.uploadedImageName) for (const deletion of old) yield* remove(request, [deletion]);
  }
}

function* upload(request: Request['payload'], replaced: readonly PhotoDeletion[]) {
  // From the start: no answer may come before somebody listens.
  const answers = yield* actionChannel<FileAnswer>(fileAnswers, buffers.expanding());
  try {
    if (yield* handleMetadataActionHelper(request)) yield* handleUploadBlobHelper(request, replaced, answers);
  } finally {
    answers.close();
  }
}

function* handleUploadAndReplacePhoto({ payload }: Request) {
  const { slug, deviceId, uploadDeletePhotoData } = payload;
  const { uploads, deletions } = uploadDeletePhotoData;
  const releaseCache = holdMediaCache();
  try {
    if (payload.isFromDeviceSettings) yield* put(showProgressFor(REPLACE_PHOTO_PROCESS_ID));
    const newPlaces = new Set(uploads.map(placeOf));
    const isReplaced = (deletion: PhotoDeletion) => newPlaces.has(placeOf(deletion));
    if (uploads.length > 0) yield* upload(payload, deletions.filter(isReplaced));
    else
      console.info(`Skipping Metadata Upload action: No photos to upload for deviceId = ${deviceId} in slug = ${slug}`);
    yield* remove(
      payload,
      deletions.filter(deletion => !isReplaced(deletion)),
    );
  } finally {
    releaseCache();
  }
}

function* complete({ payload }: Request) {
  if (payload.isFromDeviceSettings) yield* put(removeProgressFor(REPLACE_PHOTO_PROCESS_ID));
  yield* put(Actions.handleUploadAndReplacePhotoComplete(payload));
}

function* workThrough(queue: Channel<Request>) {
  for (;;) yield* call(safeSaga(handleUploadAndReplacePhoto, { cleanup: complete }), yield* take(queue));
}

function* queueForEachDevice() {
  const queues = new Map<string, Channel<Request>>();
  yield* takeEvery(Actions.handleUploadAndReplacePhoto.type, function* (request: Request) {
    const key = deviceKey(request.payload);
    const queue = queues.get(key) ?? channel<Request>(buffers.expanding());
    queue.put(request);
    if (queues.has(key)) return;
    queues.set(key, queue);
    yield* fork(workThrough, queue);
  });
}

/** A log-out ends the queues with all that waits in them. */
export function* watchHandleAndReplacePhotoSagas() {
  for (;;) yield* call(safeSaga(queueForEachDevice));
}
