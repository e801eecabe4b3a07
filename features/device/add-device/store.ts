// What the store root takes from here: update functions and watchers.
import { idleSlice } from '@/core/reducer';
import { idleWatcher } from '@/core/sagas/idleWatcher';

export const deviceProvisioning = idleSlice({ status: 'INIT' });
export const provisioningModuleReducer = idleSlice({ status: 'INIT' });
export const modemOTA = idleSlice({ status: 'INIT' });

export const deviceProvisioningRootSaga = idleWatcher;
export const modularizedProvisioningSaga = idleWatcher;
export const watchWriteModemOTAWrapperSaga = idleWatcher;
