/*
 * Runs the framework's watchers side by side and stays with them, as loops such as the link's
 * don't end by themselves. An error that escapes from one cancels the others. Actions sent before
 * this saga runs reach none of them.
 */
import { all, call } from 'typed-redux-saga';
import { watchBLEAndLocationSaga, watchBLESaga, watchLocationSaga } from '../checks/saga';
import { watchConnectionManagerSaga } from '../connection/saga';
import { watchRWHandlerSaga } from '../link/saga';
import { watchReadWriteWrapperSaga } from '../readWrite/saga';
import { watchBLEScanningHandlerSaga } from '../scan/saga';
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
