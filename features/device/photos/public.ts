// What other features may use of the photos of sensors.
export { loadDownloadedPhotos } from './cloudPhotos';
export { getPhotosMetadataForMultipleDevices, type SharedPhotoMeta, toGallery } from './deviceImages';
export { countStoredNames } from './givenNames';
export { getPhotosMetadata } from './metadataFetch/photosMetadata';
export { type PhotoOwner, saveOfflineModePhotosToDB } from './offlinePhotos';
export { giveUpTakenPhotos, handOverPhotos, keepTakenPhotos, readLeftPhotos, setAsideTakenPhotos } from './takenPhotos';
export {
  getInitialPhotoData,
  getNotSelectedMandatoryPhotoType,
  isImageEmpty,
  isTaken,
  type PhotosData,
  type UpdatePhotos,
} from './photoSet';
export { removeForUser } from './removal/saga';
export { photosWait } from './replace/actions';
export type { ArrivedPhoto } from './replace/removeReplaced';
export { replacePhotos } from './replace/replacePhotos';
export { getUploadDeletePhotoData } from './replaceRequest';
export { loadDBPhotosInPhotosData } from './savedPhotos';
export { dBTypeToPhotoTypeWithIndex } from './photoTypes';
export { DevicePhotosTestIDs } from './testIds';
export { useShowDeviceImages } from './showDeviceImages';
export { newVisit, offerLeftVisit, tellLeftVisits } from './visits';
