// What the store root takes from here: update functions and watchers.
export { prepareLive2VAReducer } from './reading/reducer';
export { watchPrepareLive2VASaga } from './reading/saga';
export { watchSensorSetupSaga } from './setup/saga';
