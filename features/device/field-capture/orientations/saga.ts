import { all, call, put, takeEvery } from 'typed-redux-saga';
import { isSilence, safeSaga } from '@/core/http';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { StoreAction } from '@/core/reducer';
import { deleteOrientation, getOrientation, insertDeviceOrientation } from '@/framework/offline/orientations';
import { passedOver } from '../passedOver';
import { watchQueue } from '../queue';
import { readMostUrgent } from '../readMostUrgent';
import { workThrough } from '../rowQueue';
import { OrientationUploadHandlerActions as Actions, type UploadOfflineOrientationProps } from './actions';
import { uploadOrientation } from './uploadOrientation';

type Request = ReturnType<typeof Actions.uploadOfflineOrientation>;

const isHandOver = (action: StoreAction) =>
  action.type === Actions.uploadOfflineOrientation.type && (action as Request).payload !== undefined;
const isStart = (action: StoreAction) => action.type === Actions.uploadOfflineOrientation.type && !isHandOver(action);

const sendOrientations = workThrough({
  name: 'orientation',
  passedOver: passedOver.orientations,
  readNext: async keys =>
    (await readMostUrgent(priority => getOrientation({ priority, limit: 1, passedOver: keys })))[0],
  keyOf: ({ orientationKey }) => orientationKey,
  *send(row) {
    yield* put(Actions.uploadOfflineOrientationInProgress());
    yield* call(uploadOrientation, row);
  },
  remove: deleteOrientation,
  keepsRefused: true,
});

/** The queue leaves it alone meanwhile. A phone that can't keep it can still send it. */
const keep = async ({ deviceId, slug, orientationId }: UploadOfflineOrientationProps): Promise<number | undefined> => {
  try {
    const key = await insertDeviceOrientation(deviceId, slug, orientationId);
    passedOver.orientations.add(key);
    return key;
  } catch (error) {
    VTBugsnag.notify('The orientation could not be kept on the phone', error);
    return undefined;
  }
};

/** For a sensor that is being set up, which waits for it. One that fails is sent again later. */
function* uploadAtOnce(upload: UploadOfflineOrientationProps) {
  const key = yield* call(keep, upload);
  yield* put(Actions.uploadOfflineOrientationInProgress());
  try {
    yield* call(uploadOrientation, upload);
    if (key !== undefined) yield* call(deleteOrientation, key);
  } catch (error) {
    VTBugsnag.notify('Error in uploading offline stored orientation data: ', error);
    if (key === undefined || !isSilence(error)) return;
    passedOver.orientations.delete(key);
    yield* put(Actions.uploadOfflineOrientation());
  }
}

function* takeOver({ payload }: Request) {
  if (!payload) return;
  yield* uploadAtOnce(payload);
  yield* put(Actions.uploadOfflineOrientationDone(payload.slug, payload.deviceId));
}

export function* watchOrientationUploadHandlerSaga() {
  yield* all([
    takeEvery(isHandOver, safeSaga(takeOver)),
    call(watchQueue(isStart, sendOrientations, Actions.uploadOfflineOrientationReset)),
  ]);
}
