import * as ScreenOrientation from 'expo-screen-orientation';
import { isAutoRotationOn as readAutoRotation } from '@/modules/phone-system';
import type { OrientationLock } from './orientationLock.types';

const { Orientation, OrientationLock: Lock } = ScreenOrientation;

const locks = { portrait: Lock.PORTRAIT_UP, landscapeLeft: Lock.LANDSCAPE_LEFT, landscapeRight: Lock.LANDSCAPE_RIGHT };

// A phone that refuses a turn keeps the one it has; there is nobody to tell.
const ignore = (): void => undefined;

export const lockScreen: OrientationLock['lockScreen'] = to => void ScreenOrientation.lockAsync(locks[to]).catch(ignore);

export const unlockScreen: OrientationLock['unlockScreen'] = () => void ScreenOrientation.unlockAsync().catch(ignore);

export const readScreenOrientation: OrientationLock['readScreenOrientation'] = async () => {
  const now = await ScreenOrientation.getOrientationAsync();
  return now === Orientation.LANDSCAPE_LEFT || now === Orientation.LANDSCAPE_RIGHT ? 'LANDSCAPE' : 'PORTRAIT';
};

export const isAutoRotationOn: OrientationLock['isAutoRotationOn'] = () => readAutoRotation();
