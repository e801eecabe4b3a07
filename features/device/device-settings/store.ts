// What the store root takes from here: update functions and watchers.
import { idleSlice } from '@/core/reducer';
import { idleWatcher } from '@/core/sagas/idleWatcher';

export const allODREnabledProfileReducer = idleSlice({ status: 0 });
export const getNarrowbandReducer = idleSlice({ status: 'INIT' });
export const currentNewSensorSettingsReducer = idleSlice({ status: 'INIT' });

export const watchAllODREnabledProfileSaga = idleWatcher;
export const watchGetDeviceSensorTemplateSaga = idleWatcher;
export const watchGetDeviceNarrowbandListSaga = idleWatcher;

export { resetDatapointReducer } from './datapointReset/reducer';
export { watchResetDatapointSaga } from './datapointReset/saga';
export { deviceProfileDownloadReducer, getDeviceProfilesReducer } from './profiles/reducers';
export { watchDeviceProfileDownloadSaga, watchGetDeviceProfilesSaga } from './profiles/sagas';
export { watchUpdateProfileSaga } from './profileUpdate/saga';
