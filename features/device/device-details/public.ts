// What other features and the app may use of device details.
export { openTestMode } from './openTestMode';
export { extractDeviceIdAndTypeFromURL, handleDeviceDetailsURLNavigation } from './openByAddress';
export { DeviceDetailsTestIDs } from './testIds';
export { type DeviceDetailsSource } from './screens/tabs';
