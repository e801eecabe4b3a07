// An optional update is offered a few times for each version in the store, then no more.
import { inAppUpdateSilenceCounterLimit } from '@/core/config/constants';
import { keyInAppUpdateAlertCounter, keyInAppUpdateLatestStoreVersion } from '@/core/config/storageKeys';
import { keyValue } from '@/core/phone/keyValue';

/** Counts this check and answers whether to keep quiet. */
export async function checkAndUpdateMinorUpdateSilenceFlag(storeVersion: string): Promise<boolean> {
  const countedVersion = await keyValue.getItem(keyInAppUpdateLatestStoreVersion);
  const counter = await keyValue.getItem(keyInAppUpdateAlertCounter);
  const count = countedVersion === storeVersion ? Number.parseInt(counter ?? '0', 10) || 0 : 0;
  await keyValue.setItem(keyInAppUpdateLatestStoreVersion, storeVersion);
  await keyValue.setItem(keyInAppUpdateAlertCounter, String(count + 1));
  return count >= inAppUpdateSilenceCounterLimit;
}

export const restartPromptCounter = () => keyValue.setItem(keyInAppUpdateAlertCounter, '0');
