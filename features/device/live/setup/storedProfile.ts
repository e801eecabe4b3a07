// The profile for sensors without one, as the last download left it.
import { keyAllOdrEnabledVevurUduzuProfile } from '@/core/config/storageKeys';
import { keyValue } from '@/core/phone/keyValue';
import type { SensorFormProfile } from '../profile';

export const readDefaultProfile = async (): Promise<SensorFormProfile | null> => {
  const text = await keyValue.getItem(keyAllOdrEnabledVevurUduzuProfile);
  return text ? (JSON.parse(text) as SensorFormProfile) : null;
};
