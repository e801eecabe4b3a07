/*
 * Compares the length of the acceleration vector with the shake limit; the sensor counts in
 * multiples of the earth's pull, so a resting phone gives about 1.
 */
import { Accelerometer } from 'expo-sensors';
import { shakeForce, type Shake } from './shake.types';

const intervalMs = 100;

export const listenToShake: Shake['listenToShake'] = handler => {
  Accelerometer.setUpdateInterval(intervalMs);
  const listening = Accelerometer.addListener(({ x, y, z }) => {
    if (Math.hypot(x, y, z) > shakeForce) handler();
  });
  return () => listening.remove();
};
