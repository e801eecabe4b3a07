// Where the identity client keeps its session: written through to the phone, read from memory.
import { authSessionKeyPrefix } from '@/core/config/storageKeys';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import { takeTurns } from '@/core/phone/turns';
import { isSealed, open, seal } from './sealing';

const mirror = new Map<string, string>();
let loading: Promise<void> | undefined;
/** Set while the user logs out: changes of the session then stay in memory and are no longer stored. */
let isLeaving = false;

/** The offline page asks whether anybody is signed in, and reads no more than that. */
const isReadable = (key: string): boolean => key.endsWith('.LastAuthUser');

/** What else is kept here outlives the session: it tells what is still to be ended. */
const isOfSession = (key: string): boolean => key.startsWith('CognitoIdentityServiceProvider.');

const inTurn = takeTurns();

// The app reads the session from the mirror, so a failed write does no harm before the next start, which asks for a new
// sign-in.
const inBackground = (write: () => Promise<void>): void =>
  void inTurn(write).catch((error: unknown) => console.warn('Session not stored:', describeError(error)));

const write = (key: string, value: string): void =>
  inBackground(async () => keyValue.setItem(authSessionKeyPrefix + key, isReadable(key) ? value : await seal(value)));

const storedKeys = async (): Promise<string[]> =>
  (await keyValue.getAllKeys()).filter(key => key.startsWith(authSessionKeyPrefix));

const take = async (storedKey: string): Promise<void> => {
  const key = storedKey.slice(authSessionKeyPrefix.length);
  const stored = await keyValue.getItem(storedKey);
  if (stored === null || mirror.has(key)) return;
  mirror.set(key, isReadable(key) ? stored : await open(stored));
  if (!isReadable(key) && !isSealed(stored)) write(key, mirror.get(key)!);
};

/** Fails only after all were read: what another phone has sealed can't be opened, and must not cost the rest. */
const load = async (): Promise<void> => {
  const readings = (await storedKeys()).map(take);
  await Promise.allSettled(readings);
  await Promise.all(readings);
};

export class VTAWSStorage {
  static setItem(key: string, value: string): string {
    if (!isLeaving || !isOfSession(key)) write(key, value);
    mirror.set(key, value);
    return value;
  }

  static getItem(key: string): string | undefined {
    return mirror.get(key);
  }

  static removeItem(key: string): true {
    inBackground(() => keyValue.removeItem(authSessionKeyPrefix + key));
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
    loading ??= load().catch((error: unknown) => {
      loading = undefined;
      throw error;
    });
    return loading;
  }

  /** Completes when everything written or removed so far has reached the phone's storage. */
  static written(): Promise<void> {
    return inTurn(async () => undefined);
  }

  /**
   * Removes the stored session but keeps the one in memory: requests of this run still have their token, and the next
   * start is signed out.
   */
  static leave(): Promise<void> {
    isLeaving = true;
    const isLeft = (storedKey: string) => isOfSession(storedKey.slice(authSessionKeyPrefix.length));
    return inTurn(async () => keyValue.multiRemove((await storedKeys()).filter(isLeft)));
  }

  static stay(): void {
    isLeaving = false;
  }
}
