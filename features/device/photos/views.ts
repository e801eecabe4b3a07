// What other features may draw of the photos of sensors.
export { DevicePhotos } from './grid/DevicePhotos';
export { PhotoGridView } from './grid/PhotoGridView';
