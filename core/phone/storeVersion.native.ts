import { Platform } from 'react-native';
import type { StoreVersion } from './storeVersion.types';

// Neither store has an interface for this: the version stands in the text of the app's page.
const patterns = { android: /\[\[\["(\d+(?:\.\d+)+[^"]*)"\]\]/, ios: /Version (\d+(?:\.\d+)+)/ };

export const readStoreVersion: StoreVersion['readStoreVersion'] = async ({ playStore, appStore }) => {
  const isIos = Platform.OS === 'ios';
  const answer = await fetch(isIos ? appStore : playStore);
  if (!answer.ok) throw new Error(`The store answered ${answer.status}`);
  const version = patterns[isIos ? 'ios' : 'android'].exec(await answer.text())?.[1];
  if (!version) throw new Error('The store page names no version');
  return version;
};
