import { isRootedExperimentalAsync } from 'expo-device';
import type { DeviceIntegrity } from './deviceIntegrity.types';

// The splash screen waits for the answer.
const limitMs = 3000;

export const checkDeviceIntegrity: DeviceIntegrity['checkDeviceIntegrity'] = async () => {
  const answer = isRootedExperimentalAsync().then(
    isRooted => !isRooted,
    () => undefined,
  );
  const tooLate = new Promise<undefined>(resolve => setTimeout(() => resolve(undefined), limitMs));
  return Promise.race([answer, tooLate]);
};
