// What the buttons beside a Bluetooth or location problem do. The listeners notice the change by themselves.
import { openAppSettings } from '@/core/phone/appSettings';
import { askPermission, readPermission } from '@/core/phone/permissions';
import { askForLocationServices } from '@/core/phone/position';
import { getOrCreateManager } from '../manager';

export const turnOnBLE = async (): Promise<void> => {
  const manager = getOrCreateManager();
  if ((await manager.readState()) === 'Unauthorized') {
    console.warn("Can't turn BLE, permission not granted!");
    return;
  }
  await manager.enable();
};

export const allowBLEPermission = openAppSettings;
export const allowLocationPermission = openAppSettings;

export const askAndroidFineLocationPermission = () => askPermission('location');

export const turnOnLocation = askForLocationServices;
export const turnOnHighAccuracy = askForLocationServices;

export const isAndroidLocationPermissionGranted = async (): Promise<boolean> =>
  (await readPermission('location')) === 'granted';
