import * as ScreenOrientation from 'expo-screen-orientation';
import { isAutoRotationOn as readAutoRotation } from '@/modules/phone-system';
import type { OrientationLock } from './orientationLock.types';

const { Orientation, OrientationLock: Lock } = ScreenOrientation;

// A phone turned to the left needs its picture turned to the right, and the library names the picture's side.
const locks = { portrait: Lock.PORTRAIT_UP, landscapeLeft: Lock.LANDSCAPE_RIGHT, landscapeRight: Lock.LANDSCAPE_LEFT };

// A phone that refuses a turn keeps the one it has; there is nobody to tell.
const ignore = (): void => undefined;

export const lockScreen: OrientationLock['lockScreen'] = to =>
  void ScreenOrientation.lockAsync(locks[to]).catch(ignore);

export const unlockScreen: OrientationLock['unlockScreen'] = () => void ScreenOrientation.unlockAsync().catch(ignore);

export const readScreenOrientation: OrientationLock['readScreenOrientation'] = async () => {
  const now = await ScreenOrientation.getOrientationAsync();
  return now === Orientation.LANDSCAPE_LEFT || now === Orientation.LANDSCAPE_RIGHT ? 'LANDSCAPE' : 'PORTRAIT';
};

export const isAutoRotationOn: OrientationLock['isAutoRotationOn'] = () => readAutoRotation();
