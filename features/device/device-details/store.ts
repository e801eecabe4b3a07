// What the store root takes from here: update functions and watchers.
import { idleSlice } from '@/core/reducer';
import { idleWatcher } from '@/core/sagas/idleWatcher';

export const deviceType = idleSlice({ status: 'INIT' });
export const rebootDeviceReducer = idleSlice({ status: 'INIT' });
export const firmwareList = idleSlice({ status: 'INIT' });

export const watchDeviceTypeSaga = idleWatcher;
export const watchRebootDeviceSaga = idleWatcher;
export const watchFirmwareListSagas = idleWatcher;

export { watchDeleteDeviceSaga } from './deletion/saga';
export { deviceSettingsReducer } from './details/reducer';
export { watchDeviceDetails } from './details/saga';
export { deviceDetailsUpdateReducer } from './update/reducer';
export { watchDeviceDetailsUpdateSaga } from './update/saga';
