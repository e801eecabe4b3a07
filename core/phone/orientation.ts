// Turns the screen on request. Phones stay as they were turned; tablets turn freely again soon after.
import { isTabletDevice } from '@/core/phone/device';
import { lockScreen, readScreenOrientation, unlockScreen } from '@/core/phone/orientationLock';
import { setSystemBarsHidden } from '@/core/phone/statusBar';
import { DeviceOrientation } from './orientationLock.types';

export { isAutoRotationOn, readScreenOrientation } from '@/core/phone/orientationLock';
export { DeviceOrientation } from './orientationLock.types';
export type { ScreenOrientation } from './orientationLock.types';

const tabletReleaseMs = 3500;
let release: ReturnType<typeof setTimeout> | undefined;

const turn = (to: 'portrait' | 'landscapeLeft' | 'landscapeRight'): void => {
  lockScreen(to);
  setSystemBarsHidden(to !== 'portrait');
  if (!isTabletDevice()) return;
  clearTimeout(release);
  release = setTimeout(unlockScreen, tabletReleaseMs);
};

const toggle = async (onLandscape?: () => void, onPortrait?: () => void): Promise<void> => {
  const isPortrait = (await readScreenOrientation()) === 'PORTRAIT';
  turn(isPortrait ? 'landscapeLeft' : 'portrait');
  (isPortrait ? onLandscape : onPortrait)?.();
};

/** Without a target it toggles between portrait and left landscape and runs the matching action. */
export function rotateLock(target?: DeviceOrientation | null, onLandscape?: () => void, onPortrait?: () => void): void {
  if (target == null) void toggle(onLandscape, onPortrait);
  else if (target === DeviceOrientation.LeftLandscape) turn('landscapeLeft');
  else if (target === DeviceOrientation.RightLandscape) turn('landscapeRight');
  else turn('portrait');
}
