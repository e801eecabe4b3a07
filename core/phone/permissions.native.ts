import { PermissionsAndroid, Platform } from 'react-native';
import * as ImagePicker from 'expo-image-picker';
import * as Location from 'expo-location';
import * as MediaLibrary from 'expo-media-library';
import type { PermissionName, Permissions, PermissionState } from './permissions.types';

export type { PermissionName, PermissionState } from './permissions.types';

type Answer = { granted: boolean; canAskAgain: boolean; status: string };

const toState = ({ granted, canAskAgain, status }: Answer): PermissionState => {
  if (granted) return 'granted';
  if (status === 'undetermined') return 'undetermined';
  return canAskAgain ? 'denied' : 'blocked';
};

// Before Android 12 scanning needs the position's permission only; iOS asks by itself on first use.
const bluetooth =
  Platform.OS === 'android' && Number(Platform.Version) >= 31
    ? [PermissionsAndroid.PERMISSIONS.BLUETOOTH_SCAN, PermissionsAndroid.PERMISSIONS.BLUETOOTH_CONNECT]
    : [];

const readBluetooth = async (): Promise<PermissionState> => {
  const held = await Promise.all(bluetooth.map(name => PermissionsAndroid.check(name)));
  return held.every(Boolean) ? 'granted' : 'denied';
};

const askBluetooth = async (): Promise<PermissionState> => {
  if (bluetooth.length === 0) return 'granted';
  const answers = Object.values(await PermissionsAndroid.requestMultiple(bluetooth));
  if (answers.every(answer => answer === 'granted')) return 'granted';
  return answers.includes('never_ask_again') ? 'blocked' : 'denied';
};

const readers: Record<PermissionName, () => Promise<PermissionState>> = {
  camera: async () => toState(await ImagePicker.getCameraPermissionsAsync()),
  photos: async () => toState(await MediaLibrary.getPermissionsAsync()),
  location: async () => toState(await Location.getForegroundPermissionsAsync()),
  bluetooth: readBluetooth,
};

const askers: Record<PermissionName, () => Promise<PermissionState>> = {
  camera: async () => toState(await ImagePicker.requestCameraPermissionsAsync()),
  photos: async () => toState(await MediaLibrary.requestPermissionsAsync()),
  location: async () => toState(await Location.requestForegroundPermissionsAsync()),
  bluetooth: askBluetooth,
};

export const readPermission: Permissions['readPermission'] = name => readers[name]();

export const askPermission: Permissions['askPermission'] = name => askers[name]();
