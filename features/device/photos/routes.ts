export type DevicePhotosRoutes = {
  DevicePhotoGallery: object | undefined;
};
