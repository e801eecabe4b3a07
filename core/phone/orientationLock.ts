import type { OrientationLock, ScreenOrientation } from './orientationLock.types';
import { recordPhoneCall } from './records';

// A browser window can't be turned: the last lock counts as its orientation, so that a toggle goes both ways.
let locked: ScreenOrientation | undefined;

export const lockScreen: OrientationLock['lockScreen'] = to => {
  locked = to === 'portrait' ? 'PORTRAIT' : 'LANDSCAPE';
  recordPhoneCall('orientation', 'lock', to);
};

export const unlockScreen: OrientationLock['unlockScreen'] = () => recordPhoneCall('orientation', 'unlock');

export const readScreenOrientation: OrientationLock['readScreenOrientation'] = async () =>
  locked ?? (window.innerWidth > window.innerHeight ? 'LANDSCAPE' : 'PORTRAIT');

export const isAutoRotationOn: OrientationLock['isAutoRotationOn'] = async () => true;
