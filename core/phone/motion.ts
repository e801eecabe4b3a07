import type { Motion } from './motion.types';
import { DeviceOrientation } from './orientationLock.types';

export type { MotionSample } from './motion.types';

const radians = (degrees: number): number => (degrees * Math.PI) / 180;

const byAngle: Record<number, DeviceOrientation> = {
  0: DeviceOrientation.Portrait,
  90: DeviceOrientation.LeftLandscape,
  180: DeviceOrientation.UpsideDown,
  270: DeviceOrientation.RightLandscape,
};

export const listenToDeviceMotion: Motion['listenToDeviceMotion'] = (handler, intervalMs) => {
  let last = -Infinity;
  const onEvent = ({ alpha, beta, gamma }: DeviceOrientationEvent): void => {
    // Desktop browsers send one empty event: no sensor.
    if (alpha == null || beta == null || gamma == null || Date.now() - last < intervalMs) return;
    last = Date.now();
    handler({
      orientation: byAngle[screen.orientation?.angle ?? 0],
      rotation: { alpha: radians(alpha), beta: radians(beta), gamma: radians(gamma) },
    });
  };
  window.addEventListener('deviceorientation', onEvent);
  return () => window.removeEventListener('deviceorientation', onEvent);
};
