// What the user allows: everything that hasn't been refused.
import { phone } from '../engine';
import { expoModules } from '../expoModules';
import { modules } from '../modules';
import { on } from '../wire';

on('refuse', (right: string) => void phone.refused.push(right));
/** "camera" also means "android.permission.CAMERA". */
const isRefused = (name: string) => {
  const own = name.toLowerCase().split('.').at(-1);
  return phone.refused.some(right => right.toLowerCase() === own);
};

const answerFor = (name: string) => (isRefused(name) ? 'denied' : 'granted');
const refusedOnce = new Set<string>();
/** Android asks twice. */
const ask = (name: string) => {
  if (!isRefused(name)) return 'granted';
  if (refusedOnce.has(name)) return 'never_ask_again';
  refusedOnce.add(name);
  return 'denied';
};
modules.PermissionsAndroid = {
  checkPermission: (name: string) => Promise.resolve(!isRefused(name)),
  requestPermission: (name: string) => Promise.resolve(ask(name)),
  requestMultiplePermissions: (names: string[]) =>
    Promise.resolve(Object.fromEntries(names.map(name => [name, ask(name)]))),
};

export const allowed = (name: string) => () => ({
  status: answerFor(name),
  granted: !isRefused(name),
  canAskAgain: true,
  expires: 'never',
  accessPrivileges: 'all',
  android: { accuracy: 'fine' },
  ios: { accuracy: 'full', scope: 'whenInUse' },
});

const coords = { latitude: 52, longitude: 5, altitude: 1, accuracy: 5, altitudeAccuracy: 1, heading: 0, speed: 0 };
const position = () => ({ coords, timestamp: Date.now() });
expoModules.ExpoLocation = {
  hasServicesEnabledAsync: () => true,
  getProviderStatusAsync: () => ({
    locationServicesEnabled: true,
    gpsAvailable: true,
    networkAvailable: true,
    passiveAvailable: true,
    backgroundModeEnabled: false,
  }),
  getForegroundPermissionsAsync: allowed('location'),
  requestForegroundPermissionsAsync: allowed('location'),
  getCurrentPositionAsync: position,
  getLastKnownPositionAsync: position,
};
expoModules.ExponentImagePicker = {
  getCameraPermissionsAsync: allowed('camera'),
  requestCameraPermissionsAsync: allowed('camera'),
  getMediaLibraryPermissionsAsync: allowed('photos'),
  requestMediaLibraryPermissionsAsync: allowed('photos'),
};
