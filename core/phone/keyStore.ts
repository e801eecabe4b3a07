import type { KeyStore } from './keyStore.types';
import { textStorage } from './textStorage';

export type { KeyStore } from './keyStore.types';

// A browser has no protected store: what a page may read, its storage may hold.
const key = (name: string): string => `keyStore.${name}`;

export const keyStore: KeyStore = {
  getSecret: async name => textStorage.getItem(key(name)),
  setSecret: async (name, value) => textStorage.setItem(key(name), value),
  removeSecret: async name => textStorage.removeItem(key(name)),
};
