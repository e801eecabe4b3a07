import type { KeyValueStore } from './keyValue.types';
import { textStorage } from './textStorage';

export type { KeyValueStore } from './keyValue.types';

export const keyValue: KeyValueStore = {
  getItem: async key => textStorage.getItem(key),
  setItem: async (key, value) => textStorage.setItem(key, value),
  removeItem: async key => textStorage.removeItem(key),
  getAllKeys: async () => textStorage.keys(),
  multiRemove: async keys => keys.forEach(key => textStorage.removeItem(key)),
};
