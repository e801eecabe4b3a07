/*
 * Reads and asks for permissions on real phones, and brings the differing answers of Expo's
 * modules and Android's own API to one set of states. Both exported functions look the name up in
 * a table, one for reading and one for asking. Reading shows no dialog.
 */
import { type Permission, PermissionsAndroid, Platform } from 'react-native';
import * as ImagePicker from 'expo-image-picker';
import * as Location from 'expo-location';
import * as MediaLibrary from 'expo-media-library';
import type { PermissionName, PermissionRationale, Permissions, PermissionState } from './permissions.types';

export type { PermissionName, PermissionState } from './permissions.types';

/**
 * The part that the answers of the Expo modules used here have in common.
 */
type Answer = { granted: boolean; canAskAgain: boolean; status: string };

/**
 * The order matters: a permission not asked for yet isn't granted either, and must not pass for a
 * refusal. A refusal that can't be asked again becomes "blocked".
 */
const toState = ({ granted, canAskAgain, status }: Answer): PermissionState => {
  if (granted) return 'granted';
  if (status === 'undetermined') return 'undetermined';
  return canAskAgain ? 'denied' : 'blocked';
};

/**
 * Only Android's coarse accuracy counts as approximate; an iPhone's reduced accuracy stays
 * "granted".
 */
const toLocationState = (answer: Location.LocationPermissionResponse): PermissionState =>
  answer.granted && answer.android?.accuracy === 'coarse' ? 'approximate' : toState(answer);

const { BLUETOOTH_SCAN, BLUETOOTH_CONNECT, CAMERA } = PermissionsAndroid.PERMISSIONS;

/**
 * The check gives just yes or no, so "denied" here also covers never asked and refused for good.
 * Only asking can tell "blocked".
 */
const readNearby = (name: Permission) => async (): Promise<PermissionState> =>
  (await PermissionsAndroid.check(name)) ? 'granted' : 'denied';

const askAndroid = async (name: Permission, rationale?: PermissionRationale): Promise<PermissionState> => {
  const answer = await PermissionsAndroid.request(name, rationale);
  // The other two answers, "granted" and "denied", are already names of states.
  return answer === 'never_ask_again' ? 'blocked' : answer;
};

const askNearby = (name: Permission) => () => askAndroid(name);

/**
 * Android's own request is used because it can show the rationale; on iOS the rationale is
 * dropped.
 */
const askForCamera = async (rationale?: PermissionRationale): Promise<PermissionState> =>
  Platform.OS === 'android'
    ? askAndroid(CAMERA, rationale)
    : toState(await ImagePicker.requestCameraPermissionsAsync());

// iOS asks by itself when the radio is first used, and tells the answer as the radio's state.
const askedBySystem = async (): Promise<PermissionState> => 'undetermined';

// Choosing a photo needs no right on Android, and on iPhones the picker asks for it by itself.
const onlyToSave = true;

const readers: Record<PermissionName, () => Promise<PermissionState>> = {
  camera: async () => toState(await ImagePicker.getCameraPermissionsAsync()),
  photos: async () => toState(await MediaLibrary.getPermissionsAsync(onlyToSave)),
  location: async () => toLocationState(await Location.getForegroundPermissionsAsync()),
  bluetooth: askedBySystem,
  bluetoothScan: readNearby(BLUETOOTH_SCAN),
  bluetoothConnect: readNearby(BLUETOOTH_CONNECT),
};

/**
 * Of these, only the camera on Android passes the rationale on; the others ignore it.
 */
const askers: Record<PermissionName, (rationale?: PermissionRationale) => Promise<PermissionState>> = {
  camera: askForCamera,
  photos: async () => toState(await MediaLibrary.requestPermissionsAsync(onlyToSave)),
  location: async () => toLocationState(await Location.requestForegroundPermissionsAsync()),
  bluetooth: askedBySystem,
  bluetoothScan: askNearby(BLUETOOTH_SCAN),
  bluetoothConnect: askNearby(BLUETOOTH_CONNECT),
};

export const readPermission: Permissions['readPermission'] = name => readers[name]();

export const askPermission: Permissions['askPermission'] = (name, rationale) => askers[name](rationale);
