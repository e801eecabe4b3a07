// What the store root takes from here: update functions and watchers.
import { idleSlice } from '@/core/reducer';
import { idleWatcher } from '@/core/sagas/idleWatcher';

export const allODREnabledProfileReducer = idleSlice({ status: 0 });
export const getDeviceProfilesReducer = idleSlice({ status: 'INIT' });
export const deviceProfileDownloadReducer = idleSlice({ status: 'INIT' });
export const resetDatapointReducer = idleSlice({ status: 'INIT' });
export const getNarrowbandReducer = idleSlice({ status: 'INIT' });
export const currentNewSensorSettingsReducer = idleSlice({ status: 'INIT' });

export const watchAllODREnabledProfileSaga = idleWatcher;
export const watchUpdateProfileSaga = idleWatcher;
export const watchGetDeviceProfilesSaga = idleWatcher;
export const watchDeviceProfileDownloadSaga = idleWatcher;
export const watchGetDeviceSensorTemplateSaga = idleWatcher;
export const watchGetDeviceNarrowbandListSaga = idleWatcher;
export const watchResetDatapointSaga = idleWatcher;
