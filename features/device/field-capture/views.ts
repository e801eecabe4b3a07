// What other features and the app may draw of the uploads of what was captured in the field.
export { OfflineDataUploadHandler } from './OfflineDataUploadHandler';
