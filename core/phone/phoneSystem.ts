/*
 * Answers from the simulated phone at each call; its version is compared as Android's release
 * number, not an API level.
 */
import type { PhoneSystemService } from './phoneSystem.types';
import { simulatedPhone } from './simulatedPhone';

export type { PhoneSystem } from './phoneSystem.types';

export const readPhoneSystem: PhoneSystemService['readPhoneSystem'] = () => ({
  os: simulatedPhone.system,
  hasNearbyDevicesPermission: simulatedPhone.system === 'android' && simulatedPhone.version >= 12,
});
