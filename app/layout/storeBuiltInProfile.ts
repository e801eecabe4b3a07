// A phone without network still has a sensor profile to work with.
import { keyAllOdrEnabledVevurUduzuProfile } from '@/core/config/storageKeys';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import { builtInAllODREnabledProfile } from '@/features/device/live/public';

export const storeBuiltInProfile = async () => {
  try {
    if (await keyValue.getItem(keyAllOdrEnabledVevurUduzuProfile)) return;
    await keyValue.setItem(keyAllOdrEnabledVevurUduzuProfile, JSON.stringify(builtInAllODREnabledProfile));
  } catch (error) {
    console.warn("Error storing device default profile in App's storage:", describeError(error));
  }
};
