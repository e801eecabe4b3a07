// What the store root takes from here: update functions and watchers.
import { all, call } from 'typed-redux-saga';
import { watchMarkBatteryReplaceHandlerSaga } from './batteries/saga';
import { watchLocationUploadHandlerSaga } from './locations/saga';
import { watchOrientationUploadHandlerSaga } from './orientations/saga';
import { watchPhotoUploadHandlerSaga } from './photos/saga';
import './simulatedCaptures';

export { offlineDataUploadHandlerReducer } from './reducer';

/**
 * Starts the four watchers side by side. They share one fate: an error that escapes from one of
 * them cancels the other three and goes up to the caller.
 */
export function* offlineDataUploadHandlerRootSaga() {
  yield* all([
    call(watchOrientationUploadHandlerSaga),
    call(watchLocationUploadHandlerSaga),
    call(watchPhotoUploadHandlerSaga),
    call(watchMarkBatteryReplaceHandlerSaga),
  ]);
}
