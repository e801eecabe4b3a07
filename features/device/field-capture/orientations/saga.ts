/*
 * Works through the orientations stored on the phone and writes each into its sensor's profile.
 * The skipped keys are shared with the set-up upload, which adds the row it is sending so that
 * this queue leaves it alone.
 */
import { call, put } from 'typed-redux-saga';
import { deleteOrientation, getOrientation } from '@/framework/offline/orientations';
import { passedOver } from '../passedOver';
import { watchQueue } from '../queue';
import { readMostUrgent } from '../readMostUrgent';
import { workThrough } from '../rowQueue';
import { OrientationUploadHandlerActions as Actions } from './actions';
import { uploadOrientation } from './uploadOrientation';

const sendOrientations = workThrough({
  name: 'orientation',
  passedOver: passedOver.orientations,
  // The reader is called with a priority, so urgency decides which row comes first.
  readNext: async keys =>
    (await readMostUrgent(priority => getOrientation({ priority, limit: 1, passedOver: keys })))[0],
  keyOf: ({ orientationKey }) => orientationKey,
  deviceOf: ({ deviceId }) => deviceId,
  *send(row) {
    // Put before the call, so progress is reported while the profile is still being changed.
    yield* put(Actions.uploadOfflineOrientationInProgress());
    yield* call(uploadOrientation, row);
  },
  remove: deleteOrientation,
  keepsRefused: true,
});

export const watchOrientationUploadHandlerSaga = watchQueue({
  name: 'orientationUploadHandler',
  start: Actions.uploadOfflineOrientation.type,
  run: sendOrientations,
  renew: async () => passedOver.orientations.clear(),
  rest: Actions.uploadOfflineOrientationReset,
});
