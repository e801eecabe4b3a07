/*
 * Reads the real system; on Android the platform version is an API level, and 31 is Android 12.
 */
import { Platform } from 'react-native';
import type { PhoneSystemService } from './phoneSystem.types';

export type { PhoneSystem } from './phoneSystem.types';

const isAndroid = Platform.OS === 'android';

export const readPhoneSystem: PhoneSystemService['readPhoneSystem'] = () => ({
  os: isAndroid ? 'android' : 'ios',
  hasNearbyDevicesPermission: isAndroid && Number(Platform.Version) >= 31,
});
