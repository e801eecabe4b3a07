// Sends the photos that wait on the phone, three sensors at a time.
import { all, call, put, type SagaGenerator, takeEvery } from 'typed-redux-saga';
import { offlinePhotoUploadDeviceBatchSize } from '@/core/config/constants';
import { whatToDo } from '@/core/documents/fullPhone';
import { safeSaga } from '@/core/sagas/safeSaga';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { StoreAction } from '@/core/reducer';
import { handOverPhotos, photosWait, removeForUser } from '@/features/device/photos/public';
import { renewTries } from '@/framework/offline/photoUploads';
import { getPhotos, type UploadOfflinePhotosProps } from '@/framework/offline/photos';
import { waitingPhotoStatuses } from '@/framework/offline/vocabulary';
import { canSend } from '../canSend';
import { type Pause, watchQueue } from '../queue';
import { readMostUrgent } from '../readMostUrgent';
import { UploadOfflinePhotoActions as Actions } from './actions';
import { keysOf, sendPhotos } from './sendPhotos';
import { tellWaitingPhotos } from './tellWaiting';

const { uploadOfflinePhotos, updateBatchInProgress } = Actions;
type Request = ReturnType<typeof uploadOfflinePhotos>;

const isHandOver = (action: StoreAction) =>
  action.type === uploadOfflinePhotos.type && (action as Request).payload !== undefined;

const readBatch = (passedOver: readonly number[]) =>
  readMostUrgent(priority =>
    getPhotos({
      status: waitingPhotoStatuses,
      failureRetryCountCondition: '<3',
      priority,
      passedOver,
      limit: offlinePhotoUploadDeviceBatchSize,
    }),
  );

const namesOf = (batch: readonly UploadOfflinePhotosProps[]) =>
  batch.map(({ slug, deviceId }) => `${slug}/${deviceId}`).join(', ');

/** Returns the keys of the photos that nobody has judged. */
function* sendBatch(batch: readonly UploadOfflinePhotosProps[]) {
  yield* put(updateBatchInProgress(true));
  const outcomes = yield* all(batch.map(sensor => call(sendPhotos, sensor)));
  // If the phone can't store what became of a photo, the photo would be sent again and again: stop the queue instead.
  if (outcomes.includes('unrecorded')) throw new Error('The phone can not note what has become of its photos');
  console.info('Current batch DONE for batch data = ', namesOf(batch));
  return batch.filter((_, place) => outcomes[place] === 'unjudged').flatMap(keysOf);
}

function* uploadOfflinePhotosSaga(pause: Pause): SagaGenerator<boolean> {
  // They are tried again after all others, so that one that never gets through doesn't hold them up.
  const unjudged = new Set<number>();
  for (let rounds = 0; yield* call(canSend);) {
    const batch = yield* call(readBatch, [...unjudged]);
    console.debug('Photo data fetched from DB = ', namesOf(batch));
    if (batch.length > 0) {
      for (const key of yield* sendBatch(batch)) unjudged.add(key);
      continue;
    }
    if (unjudged.size === 0) {
      yield* tellWaitingPhotos('>=3');
      console.info('No more offline photos to upload!');
      return (yield* call(getPhotos, { status: waitingPhotoStatuses, limit: 1 })).length > 0;
    }
    // A short fault is over after the first pause, and nobody needs to know.
    if (rounds > 0) yield* tellWaitingPhotos();
    unjudged.clear();
    rounds += 1;
    yield* pause();
  }
  return false;
}

function* saveHandedOver({ payload }: Request) {
  if (!payload) return;
  const { photosData, deviceId, slug } = payload;
  const photoNameList = yield* call(handOverPhotos, photosData, { deviceId, slug });
  // Among them may be some that the cloud has refused before, and the user has seen them as taken.
  yield* call(renewTries, { deviceId, slug });
  yield* put(uploadOfflinePhotos());
  yield* removeForUser({ slug, deviceId, photoNameList });
}

function* saveFailed(error: unknown) {
  VTBugsnag.notify('Photos could not be saved on the phone', error);
  const message = `This phone could not keep the sensor's photos. ${whatToDo('Please add them in the settings of the sensor.')}`;
  yield* put(toast({ title: 'Photos not saved', message, kind: 'error' }));
}

export function* watchPhotoUploadHandlerSaga() {
  yield* all([
    takeEvery(isHandOver, safeSaga(saveHandedOver, { onError: saveFailed })),
    call(
      watchQueue({
        name: 'photoUploadHandler',
        start: [uploadOfflinePhotos.type, photosWait.type],
        run: uploadOfflinePhotosSaga,
        renew: () => renewTries({}, 1),
        rest: () => updateBatchInProgress(false),
      }),
    ),
  ]);
}
