// What the store root takes from here: update functions and watchers.
import { idleSlice } from '@/core/reducer';
import { idleWatcher } from '@/core/sagas/idleWatcher';

export { deviceProvisioning } from './cloud/reducer';
export { deviceProvisioningRootSaga } from './cloud/sagas';
export { provisioningModuleReducer } from './controller/reducer';
export { modularizedProvisioningSaga } from './controller/sagas/watcher';

export const modemOTA = idleSlice({ status: 'INIT' });
export const watchWriteModemOTAWrapperSaga = idleWatcher;
