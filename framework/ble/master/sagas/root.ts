/*
 * Joins the watchers from the modules' saga folders into one saga. They start in the listed order
 * without waiting for each other, and this saga ends only when all have ended or one has failed.
 * It must run before the first start action, which watchers don't see afterwards.
 */
import { all, call } from 'typed-redux-saga';
import { watchBLEAndLocationSaga, watchBLESaga, watchLocationSaga } from '../../checks/sagas/watchers';
import { watchConnectionManagerSaga } from '../../connection/sagas/watcher';
import { watchRWHandlerSaga } from '../../link/sagas/watcher';
import { watchReadWriteWrapperSaga } from '../../readWrite/sagas/watcher';
import { watchBLEScanningHandlerSaga } from '../../scan/sagas/watcher';
import { masterControllerRootSaga } from './masterController';
import { watchBLEMasterControllerWrapperSaga } from './wrapper';

export function* bleFrameworkRootSaga() {
  yield* all([
    call(watchBLEMasterControllerWrapperSaga),
    call(masterControllerRootSaga),
    call(watchBLEAndLocationSaga),
    call(watchBLESaga),
    call(watchLocationSaga),
    call(watchBLEScanningHandlerSaga),
    call(watchConnectionManagerSaga),
    call(watchRWHandlerSaga),
    call(watchReadWriteWrapperSaga),
  ]);
}
