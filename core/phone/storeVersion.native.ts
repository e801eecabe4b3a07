import { Platform } from 'react-native';
import { withTimeLimit } from '@/core/api/timeLimit';
import type { StoreVersion } from './storeVersion.types';

// Neither store has an interface for this: the version stands in the text of the app's page.
const patterns = { android: /\[\[\["(\d+(?:\.\d+)+[^"]*)"\]\]/, ios: /Version (\d+(?:\.\d+)+)/ };

const readPage = async (address: string, signal: AbortSignal): Promise<string> => {
  const answer = await fetch(address, { signal });
  if (!answer.ok) throw new Error(`The store answered ${answer.status}`);
  return answer.text();
};

export const readStoreVersion: StoreVersion['readStoreVersion'] = async ({ playStore, appStore }) => {
  const isIos = Platform.OS === 'ios';
  const page = await withTimeLimit(signal => readPage(isIos ? appStore : playStore, signal));
  const version = patterns[isIos ? 'ios' : 'android'].exec(page)?.[1];
  if (!version) throw new Error('The store page names no version');
  return version;
};
