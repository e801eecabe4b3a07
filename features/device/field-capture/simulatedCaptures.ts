// In the browser a tester captures without a machine at hand: `offlineCaptures.insertDevice(...)`.
import { getInitialPhotoData, saveOfflineModePhotosToDB } from '@/features/device/photos/public';
import { readWaitingCaptures } from '@/framework/offline/cleanup';
import { insertDevice } from '@/framework/offline/devices';
import { insertDeviceLocation } from '@/framework/offline/locations';
import { insertDeviceOrientation } from '@/framework/offline/orientations';
import { getPhotos } from '@/framework/offline/photos';

/**
 * The functions are the real ones of the app, so captures inserted through this object go through
 * the same code as others.
 */
const offlineCaptures = {
  getInitialPhotoData,
  getPhotos,
  insertDevice,
  insertDeviceLocation,
  insertDeviceOrientation,
  readWaitingCaptures,
  saveOfflineModePhotosToDB,
};

export type OfflineCaptures = typeof offlineCaptures;

// Runs once on loading, so importing the module for its effect is enough to make the object
// reachable from the browser's console.
Object.assign(globalThis, { offlineCaptures });
