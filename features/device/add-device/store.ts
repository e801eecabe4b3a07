// What the store root takes from here: update functions and watchers.
export { deviceProvisioning } from './cloud/reducer';
export { provisioningModuleReducer } from './controller/reducer';
export { modularizedProvisioningSaga } from './controller/saga';
export { modemOTA } from './modemFirmware/reducer';
export { watchWriteModemOTAWrapperSaga } from './modemFirmware/saga';
