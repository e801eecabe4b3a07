import type { DeviceOrientation } from './orientationLock.types';

export interface MotionSample {
  /** as the platform sees it; absent when it doesn't say */
  orientation?: DeviceOrientation;
  /** W3C device-orientation angles in radians */
  rotation?: { alpha: number; beta: number; gamma: number };
}

export interface Motion {
  listenToDeviceMotion(handler: (sample: MotionSample) => void, intervalMs: number): () => void;
}
