// The profile for sensors without one, as the last download left it.
import { keyAllOdrEnabledVevurUduzuProfile } from '@/core/config/storageKeys';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import { builtInAllODREnabledProfile } from '../builtInProfile';
import type { SensorFormProfile } from '../profile';

/**
 * Falls back to the built-in profile in each failing case. A missing or empty entry does so
 * silently, a failed read or broken JSON after a warning, so the caller needs no error handling.
 */
export const readDefaultProfile = async (): Promise<SensorFormProfile> => {
  try {
    const text = await keyValue.getItem(keyAllOdrEnabledVevurUduzuProfile);
    if (text) return JSON.parse(text) as SensorFormProfile;
  } catch (error) {
    console.warn('The downloaded profile could not be read', describeError(error));
  }
  return builtInAllODREnabledProfile;
};
