// What other features and the app may use of adding sensors.
export { ProvisionMasterControllerActions } from './controller/actions';
export { selectIsSetUpRunning } from './selectors';
