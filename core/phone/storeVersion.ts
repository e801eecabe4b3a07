import { settings } from '@/core/config/settings';
import type { StoreVersion } from './storeVersion.types';

export const readStoreVersion: StoreVersion['readStoreVersion'] = async () => {
  const answer = await fetch(settings.STORE_VERSION_URL);
  if (!answer.ok) throw new Error(`The store answered ${answer.status}`);
  return ((await answer.json()) as { version: string }).version;
};
