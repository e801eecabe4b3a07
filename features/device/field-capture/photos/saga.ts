// Sends the photos that wait on the phone, three sensors at a time.
import { all, call, delay, put, takeEvery } from 'typed-redux-saga';
import { offlinePhotoUploadDeviceBatchSize } from '@/core/config/constants';
import { safeSaga } from '@/core/http';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { StoreAction } from '@/core/reducer';
import { removeCloudPhotos, saveOfflineModePhotosToDB } from '@/features/device/photos/public';
import { getPhotos, type UploadOfflinePhotosProps } from '@/framework/offline/photos';
import { waitingPhotoStatuses } from '@/framework/offline/vocabulary';
import { isOnline } from '../isOnline';
import { pauseAfterSilenceMs, watchQueue } from '../queue';
import { readMostUrgent } from '../readMostUrgent';
import { UploadOfflinePhotoActions as Actions } from './actions';
import { sendPhotos } from './sendPhotos';

const { uploadOfflinePhotos, updateBatchInProgress } = Actions;
type Request = ReturnType<typeof uploadOfflinePhotos>;

const isHandOver = (action: StoreAction) =>
  action.type === uploadOfflinePhotos.type && (action as Request).payload !== undefined;
const isStart = (action: StoreAction) => action.type === uploadOfflinePhotos.type && !isHandOver(action);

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
  while (yield* call(isOnline)) {
    const batch = yield* call(readBatch);
    console.debug('Photo data fetched from DB = ', namesOf(batch));
    if (batch.length === 0) return console.info('No more offline photos to upload!');
    yield* put(updateBatchInProgress(true));
    const outcomes = yield* all(batch.map(sensor => call(sendPhotos, sensor)));
    // Photos whose outcome the phone can't note would be sent for ever: then the queue rests.
    if (outcomes.includes('unrecorded')) return undefined;
    console.info('Current batch DONE for batch data = ', namesOf(batch));
    if (outcomes.includes('unanswered')) yield* delay(pauseAfterSilenceMs);
  }
  return undefined;
}

function* saveHandedOver({ payload }: Request) {
  if (!payload) return;
  const { photosData, deviceId, slug } = payload;
  const photoNameList = yield* call(saveOfflineModePhotosToDB, photosData, deviceId, slug);
  yield* put(uploadOfflinePhotos());
  yield* removeCloudPhotos({ slug, deviceId, photoNameList });
}

function* saveFailed(error: unknown) {
  VTBugsnag.notify('Photos could not be saved on the phone', error);
}

export function* watchPhotoUploadHandlerSaga() {
  yield* all([
    takeEvery(isHandOver, safeSaga(saveHandedOver, { onError: saveFailed })),
    call(watchQueue(isStart, uploadOfflinePhotosSaga, () => updateBatchInProgress(false))),
  ]);
}
