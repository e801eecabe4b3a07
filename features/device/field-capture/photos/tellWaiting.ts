// Says in words that photos stay on the phone although it is online, and of which sensors.
import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { toast } from '@/core/feedback/toasts';
import { TOAST_PHOTOS_WAIT } from '@/core/feedback/toastIds';
import { noteUser } from '@/core/identity/storedSession';
import { getPhotos, type UploadOfflinePhotosProps } from '@/framework/offline/photos';
import { waitingPhotoStatuses } from '@/framework/offline/vocabulary';
import { sensorName } from '../sensorName';

const notTold = () => false;

/** Once for each user, until all have arrived: who is told again and again stops reading. */
let isTold = notTold;

/** They can't be sent any more, and count no longer: who isn't told now never is. */
export function* tellLostPhotos(sensor: UploadOfflinePhotosProps): SagaGenerator<void> {
  const name = yield* select(sensorName, sensor.deviceId);
  const message = `A photo of ${name} is no longer on this phone, and could not be sent. Please take it again.`;
  yield* put(toast({ title: 'Photo lost', message, kind: 'error' }));
}

/** A photo that the cloud has counts as sent only once the old one has gone, but nobody need hear of that. */
const unarrived = waitingPhotoStatuses.filter(status => status !== 'ARRIVED');

const others = (count: number) => (count === 0 ? '' : ` and ${count} more sensor${count === 1 ? '' : 's'}`);

/** A photo that was just taken waits, too: with a condition for their tries only those count that have had some. */
export function* tellWaitingPhotos(failureRetryCountCondition?: string): SagaGenerator<void> {
  const query = { status: unarrived, failureRetryCountCondition };
  const [first, ...rest] = yield* call(getPhotos, query);
  if (!first) isTold = notTold;
  else if (!isTold()) {
    const name = yield* select(sensorName, first.deviceId);
    const message = `Photos of ${name}${others(rest.length)} have not reached the cloud yet. The app goes on trying.`;
    yield* put(toast({ title: 'Photos wait on this phone', message, kind: 'info', id: TOAST_PHOTOS_WAIT }));
    isTold = noteUser();
  }
}
