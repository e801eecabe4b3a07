// What the buttons beside a Bluetooth or location problem do. The listeners notice the change by themselves.
import { describeError } from '@/core/logging/describeError';
import { openAppSettings } from '@/core/phone/appSettings';
import { askPermission, readPermission } from '@/core/phone/permissions';
import { askForLocationServices } from '@/core/phone/position';
import { getOrCreateManager } from '../manager';

/** Whoever declines what the phone asks sees the same problem again. */
const noteRefusal = (error: unknown) => console.warn('The phone was left as it is', describeError(error));

export const turnOnBLE = async (): Promise<void> => {
  const manager = getOrCreateManager();
  if ((await manager.readState()) === 'Unauthorized') {
    console.warn("Can't turn BLE, permission not granted!");
    return;
  }
  await manager.enable().catch(noteRefusal);
};

export const allowBLEPermission = openAppSettings;
export const allowLocationPermission = openAppSettings;

export const askAndroidFineLocationPermission = () => askPermission('location');

/** After two refusals the system asks no more, and only the settings can change it. */
export const askForPreciseLocation = async (): Promise<void> => {
  if ((await askPermission('location')) === 'approximate') await openAppSettings();
};

export const turnOnLocation = () => askForLocationServices().catch(noteRefusal);
export const turnOnHighAccuracy = turnOnLocation;

export const isAndroidLocationPermissionGranted = async (): Promise<boolean> =>
  (await readPermission('location')) === 'granted';
