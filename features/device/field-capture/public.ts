// What other features and the app may use of the uploads of what was captured in the field.
export { type BatteryStatusRecord, getBatteryStatus } from './batteries/saga';
export { uploadOrientationAtOnce } from './orientations/uploadAtOnce';
export { UploadOfflinePhotoActions } from './photos/actions';
export { isPhotoUploadInProgress } from './selectors';
export { startUploads } from './uploads';
