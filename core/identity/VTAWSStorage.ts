// Where the identity client keeps its session: written through to the phone, read from memory.
import { authSessionKeyPrefix } from '@/core/config/storageKeys';
import { keyValue } from '@/core/phone/keyValue';

const mirror = new Map<string, string>();
let loading: Promise<void> | undefined;

const load = async (): Promise<void> => {
  const keys = (await keyValue.getAllKeys()).filter(key => key.startsWith(authSessionKeyPrefix));
  const values = await Promise.all(keys.map(key => keyValue.getItem(key)));
  keys.forEach((key, place) => {
    const value = values[place];
    if (value != null) mirror.set(key.slice(authSessionKeyPrefix.length), value);
  });
};

// The mirror is what the app goes by: a phone that can't write only forgets the session at its next start.
const inBackground = (write: Promise<void>): void => void write.catch(() => undefined);

export class VTAWSStorage {
  static setItem(key: string, value: string): string {
    inBackground(keyValue.setItem(authSessionKeyPrefix + key, value));
    mirror.set(key, value);
    return value;
  }

  static getItem(key: string): string | undefined {
    return mirror.get(key);
  }

  static removeItem(key: string): true {
    inBackground(keyValue.removeItem(authSessionKeyPrefix + key));
    mirror.delete(key);
    return true;
  }

  /** Empties only the mirror. */
  static clear(): Map<string, string> {
    mirror.clear();
    return mirror;
  }

  /** Completes when the mirror holds what an earlier run has stored; every caller gets the same promise. */
  static sync(): Promise<void> {
    loading ??= load();
    return loading;
  }
}
