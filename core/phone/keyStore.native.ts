import * as SecureStore from 'expo-secure-store';
import type { KeyStore } from './keyStore.types';

export type { KeyStore } from './keyStore.types';

const options = { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY };

export const keyStore: KeyStore = {
  getSecret: name => SecureStore.getItemAsync(name, options),
  setSecret: (name, value) => SecureStore.setItemAsync(name, value, options),
  removeSecret: name => SecureStore.deleteItemAsync(name, options),
};
