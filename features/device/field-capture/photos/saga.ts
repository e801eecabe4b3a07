// Sends the photos that wait on the phone, three sensors at a time.
import { all, call, delay, put, takeEvery } from 'typed-redux-saga';
import { offlinePhotoUploadDeviceBatchSize } from '@/core/config/constants';
import { safeSaga } from '@/core/http';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { StoreAction } from '@/core/reducer';
import { removeDevicePhotosActions, saveOfflineModePhotosToDB } from '@/features/device/photos/public';
import { getPhotos, type UploadOfflinePhotosProps } from '@/framework/offline/photos';
import { waitingPhotoStatuses } from '@/framework/offline/vocabulary';
import { readMostUrgent } from '../readMostUrgent';
import { runInTurn } from '../runInTurn';
import { UploadOfflinePhotoActions as Actions, UploadOfflinePhotoActionTypes as Types } from './actions';
import { uploadOfflinePhotosTask } from './uploadOfflinePhotosTask';

const { uploadOfflinePhotos, updateBatchInProgress } = Actions;
type Request = ReturnType<typeof uploadOfflinePhotos>;

/** A poor line costs a photo none of its tries, so that these need a pause. */
const pauseAfterSilenceMs = 10_000;

const isHandOver = (action: StoreAction) =>
  action.type === Types.UPLOAD_OFFLINE_PHOTO_PROGRESS && (action as Request).payload !== undefined;
const isStart = (action: StoreAction) => action.type === Types.UPLOAD_OFFLINE_PHOTO_PROGRESS && !isHandOver(action);

const readBatch = () =>
  readMostUrgent(priority =>
    getPhotos({
      status: waitingPhotoStatuses,
      failureRetryCountCondition: '<3',
      priority,
      limit: offlinePhotoUploadDeviceBatchSize,
    }),
  );

const namesOf = (batch: readonly UploadOfflinePhotosProps[]) =>
  batch.map(({ slug, deviceId }) => `${slug}/${deviceId}`).join(', ');

function* uploadOfflinePhotosSaga() {
  const batch = yield* call(readBatch);
  console.debug('Photo data fetched from DB = ', namesOf(batch));
  if (batch.length === 0) return console.info('No more offline photos to upload!');
  yield* put(updateBatchInProgress(true));
  const outcomes = yield* all(batch.map(sensor => call(uploadOfflinePhotosTask, sensor)));
  // Photos whose outcome the phone can't note would be sent for ever: then the queue rests until the network changes.
  if (outcomes.includes('unrecorded')) return;
  console.info('Current batch DONE for batch data = ', namesOf(batch));
  if (outcomes.includes('unanswered')) yield* delay(pauseAfterSilenceMs);
  yield* put(updateBatchInProgress(false));
}

function* saveHandedOver({ payload }: Request) {
  if (!payload) return;
  const { photosData, deviceId, slug } = payload;
  const removed = yield* call(saveOfflineModePhotosToDB, photosData, deviceId, slug);
  if (removed.photoNameList.length > 0)
    yield* put(removeDevicePhotosActions.removeDevicePhoto({ slug, deviceId, ...removed }));
  yield* put(uploadOfflinePhotos());
}

function* saveFailed(error: unknown) {
  VTBugsnag.notify('Photos could not be saved on the phone', error);
}

const runQueue = runInTurn(isStart, uploadOfflinePhotosSaga);

export function* watchPhotoUploadHandlerSaga() {
  yield* takeEvery(isHandOver, safeSaga(saveHandedOver, { onError: saveFailed }));
  yield* runQueue();
}
