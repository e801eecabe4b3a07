/*
 * Browsers measure in metres per second squared, so the limit becomes 2.2 × 9.81, about 21.6. A
 * missing axis counts as 0.
 */
import { shakeForce, type Shake } from './shake.types';

const earthPull = 9.81;

export const listenToShake: Shake['listenToShake'] = handler => {
  const onMotion = ({ accelerationIncludingGravity: pull }: DeviceMotionEvent): void => {
    if (pull && Math.hypot(pull.x ?? 0, pull.y ?? 0, pull.z ?? 0) > shakeForce * earthPull) handler();
  };
  window.addEventListener('devicemotion', onMotion);
  return () => window.removeEventListener('devicemotion', onMotion);
};
