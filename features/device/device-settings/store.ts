// What the store root takes from here: update functions and watchers.
export { resetDatapointReducer } from './datapointReset/reducer';
export { watchResetDatapointSaga } from './datapointReset/saga';
export { allODREnabledProfileReducer } from './defaultProfile/reducer';
export { watchAllODREnabledProfileSaga } from './defaultProfile/saga';
export { getNarrowbandReducer } from './narrowbands/reducer';
export { watchGetDeviceNarrowbandListSaga } from './narrowbands/saga';
export { profileDetailsReducer } from './profileDetails/reducer';
export { watchProfileDetailsSagas } from './profileDetails/saga';
export { deviceProfileDownloadReducer, getDeviceProfilesReducer } from './profiles/reducers';
export { watchDeviceProfileDownloadSaga, watchGetDeviceProfilesSaga } from './profiles/saga';
export { watchUpdateProfileSaga } from './profileUpdate/saga';
export { watchGetDeviceSensorTemplateSaga } from './sensorTemplates/saga';
export { currentNewSensorSettingsReducer } from './workingCopy/reducer';
