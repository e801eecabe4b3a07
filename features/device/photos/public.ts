// What other features may use of the photos of sensors.
export { loadDownloadedPhotos } from './cloudPhotos';
export { getPhotosMetadataForMultipleDevices, type SharedPhotoMeta, toGallery } from './deviceImages';
export { UploadPhotoBlobActions, UploadPhotoBlobActionTypes } from './fileUpload/actions';
export { hasAnswer } from './hasAnswer';
export { getPhotosMetadata } from './metadataFetch/saga';
export { UploadPhotoMetaDataActions, UploadPhotoMetaddataActionTypes } from './metadataUpload/actions';
export { loadDBPhotosInPhotosData, saveOfflineModePhotosToDB } from './offlinePhotos';
export { getInitialPhotoData, getNotSelectedMandatoryPhotoType, type PhotosData } from './photoSet';
export { devicePhotoTextMap, photoTypeToDBType } from './photoTypes';
export { removeDevicePhotosActions } from './removal/actions';
export { ReplacePhotoHandlerActions } from './replace/actions';
export {
  type DevicePhotoMeta,
  getUploadDeletePhotoData,
  type PhotoDeletion,
  type UploadDeletePhotoData,
} from './replaceRequest';
export { DevicePhotosTestIDs } from './testIds';
export { showDeviceImages } from './showDeviceImages';
