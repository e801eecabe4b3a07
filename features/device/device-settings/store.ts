// What the store root takes from here: update functions and watchers.
export { currentNewSensorSettingsReducer } from './workingCopy/reducer';
export { watchSensorSwitchSaga } from './switching/saga';
