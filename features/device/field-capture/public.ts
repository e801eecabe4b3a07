// What other features and the app may use of the uploads of what was captured in the field.
export { MarkBatteryReplaceActions } from './batteries/actions';
export { type BatteryStatusRecord, getBatteryStatus } from './batteries/saga';
export { OrientationUploadHandlerActions, type UploadOfflineOrientationProps } from './orientations/actions';
export { UploadOfflinePhotoActions, type UploadOfflinePhotosForNewProvisionDeviceProps } from './photos/actions';
export { isPhotoUploadInProgress } from './selectors';
