// What other features may use of the photos of sensors.
export { devicePhotoTextMap, getPhotosMetadataForMultipleDevices, toGallery } from './deviceImages';
