// How the screen lies, which the app may lock, and how the phone is held, which its motion sensor tells.
import type { Way } from '../../types';
import { phone } from '../engine';
import { expoModuleOf, expoModules } from '../expoModules';
import { soon } from '../tasks';
import { on, tell } from '../wire';

const isOnItsSide = () => phone.screen.width > phone.screen.height;
/** By the library's numbers: 0 and 1 free the screen, 2 to 4 lock it upright, the others on its side. */
const wayOf = (lock: number): Way | null => (lock < 2 ? null : lock > 4 ? 'side' : 'upright');
expoModules.ExpoScreenOrientation = {
  lockAsync: (lock: number) => tell('lockedTo', wayOf(lock)),
  getOrientationAsync: () => (isOnItsSide() ? 3 : 1),
  getPlatformOrientationLockAsync: () => ({}),
  supportsOrientationLockAsync: () => true,
};

for (const name of [
  'ExponentAccelerometer',
  'ExponentGyroscope',
  'ExpoBarometer',
  'ExponentMagnetometer',
  'ExponentPedometer',
])
  expoModules[name] = { isAvailableAsync: () => true };

let held: Way = isOnItsSide() ? 'side' : 'upright';
const quarter = 1.5;
/** On its side, a phone leans to the left. */
const samples = {
  upright: { orientation: 0, rotation: { alpha: 0, beta: quarter, gamma: 0 } },
  side: { orientation: -90, rotation: { alpha: 0, beta: 0, gamma: -quarter } },
};
const tellMotion = () => expoModuleOf('ExponentDeviceMotion')?.emit('deviceMotionDidUpdate', samples[held]);
expoModules.ExponentDeviceMotion = {
  isAvailableAsync: () => true,
  Gravity: 9.81,
  // Whoever is about to listen hears at once.
  setUpdateInterval: () => soon(tellMotion),
};
on('held', (way: Way) => {
  held = way;
  tellMotion();
});
