import { withTimeLimit } from '@/core/api/timeLimit';
import { settings } from '@/core/config/settings';
import type { StoreVersion } from './storeVersion.types';

const read = async (signal: AbortSignal): Promise<string> => {
  const answer = await fetch(settings.STORE_VERSION_URL, { signal });
  if (!answer.ok) throw new Error(`The store answered ${answer.status}`);
  return ((await answer.json()) as { version: string }).version;
};

export const readStoreVersion: StoreVersion['readStoreVersion'] = () => withTimeLimit(read);
