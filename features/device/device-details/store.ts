// What the store root takes from here: update functions and watchers.
export { watchDeleteDeviceSaga } from './deletion/saga';
export { deviceSettingsReducer } from './details/reducer';
export { watchDeviceDetails } from './details/saga';
export { deviceType } from './deviceTypes/reducer';
export { watchDeviceTypeSaga } from './deviceTypes/saga';
export { attachFirmwareReducer, firmwareList } from './firmware/reducers';
export { watchAttachFirmwareSaga, watchFirmwareListSagas } from './firmware/saga';
export { rebootDeviceReducer } from './reboot/reducer';
export { watchRebootDeviceSaga } from './reboot/saga';
export { deviceDetailsUpdateReducer } from './update/reducer';
export { watchDeviceDetailsUpdateSaga } from './update/saga';
