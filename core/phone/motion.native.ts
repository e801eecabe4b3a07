import { DeviceMotion } from 'expo-sensors';
import type { Motion } from './motion.types';

export type { MotionSample } from './motion.types';

export const listenToDeviceMotion: Motion['listenToDeviceMotion'] = (handler, intervalMs) => {
  DeviceMotion.setUpdateInterval(intervalMs);
  const listening = DeviceMotion.addListener(({ orientation, rotation }) => handler({ orientation, rotation }));
  return () => listening.remove();
};
