// What lies in a phone's storage, where others may read it.
import { authSessionKeyPrefix } from '@/core/config/storageKeys';
import { keyValue } from '@/core/phone/keyValue';
import { VTAWSStorage } from './VTAWSStorage';

/**
 * Stands for the phone's storage and outlives a restart, since the freshly loaded modules get the
 * same map. Jest lets a mock factory use an outer variable only if its name starts with "mock".
 */
const mockPhone = new Map<string, string>();
jest.mock('@/core/phone/textStorage', () => ({
  textStorage: {
    getItem: (key: string) => mockPhone.get(key) ?? null,
    setItem: (key: string, value: string) => void mockPhone.set(key, value),
    removeItem: (key: string) => void mockPhone.delete(key),
    keys: () => [...mockPhone.keys()],
  },
}));
// The variant that encrypts is forced here; the plain one would leave the tokens readable.
jest.mock('./sealing', () => jest.requireActual('./sealing.native'));

/**
 * Reads the raw text as it lies in storage, past `VTAWSStorage`.
 */
const stored = (key: string) => keyValue.getItem(authSessionKeyPrefix + key);

/** The app as it starts anew. */
const restart = async (beforeRead?: (fresh: typeof VTAWSStorage) => void) => {
  // Writes still under way must land first, or the fresh copy would read too little.
  await VTAWSStorage.written();
  let fresh!: typeof VTAWSStorage;
  jest.isolateModules(() => {
    fresh = require('./VTAWSStorage').VTAWSStorage;
  });
  // Not awaited yet, so that `beforeRead` can act while the stored entries are still being read.
  const reading = fresh.sync();
  beforeRead?.(fresh);
  await reading;
  return fresh;
};

test('tokens lie there encrypted and are read again; who was last in can still be seen', async () => {
  VTAWSStorage.setItem('pool.ada.idToken', 'secret-1');
  VTAWSStorage.setItem('pool.LastAuthUser', 'ada');
  const next = await restart();
  expect(await stored('pool.ada.idToken')).not.toContain('secret');
  expect(await stored('pool.LastAuthUser')).toBe('ada');
  expect(next.getItem('pool.ada.idToken')).toBe('secret-1');
});

test('a session of an older version is taken over, and encrypted from then on', async () => {
  await keyValue.setItem(`${authSessionKeyPrefix}pool.bob.idToken`, 'secret-2');
  const next = await restart();
  expect(next.getItem('pool.bob.idToken')).toBe('secret-2');
  // Taking over an old entry also writes it back sealed; the check has to wait for that write.
  await next.written();
  expect(await stored('pool.bob.idToken')).not.toContain('secret');
});

test('a sign-in that is quicker than the phone keeps its tokens', async () => {
  VTAWSStorage.setItem('pool.eve.idToken', 'old');
  // 'old' lies in storage and is still being read when 'new' is set; the late read must not
  // overwrite it.
  const next = await restart(fresh => fresh.setItem('pool.eve.idToken', 'new'));
  expect(next.getItem('pool.eve.idToken')).toBe('new');
});

test('an entry that another phone has sealed costs none of the others', async () => {
  // Entries of the earlier tests would otherwise be read as well.
  mockPhone.clear();
  VTAWSStorage.setItem('endedSessions', '["gone"]');
  VTAWSStorage.setItem('pool.kim.idToken', 'secret-3');
  await VTAWSStorage.written();
  // It carries the mark, so it is sent to decryption, which can't succeed with it.
  await keyValue.setItem(`${authSessionKeyPrefix}endedSessions`, 'sealed:AAAA');
  let next!: typeof VTAWSStorage;
  // The fresh storage is picked up before the reading ends, because `restart` returns nothing when
  // that reading fails.
  await restart(fresh => void (next = fresh)).catch(() => undefined);
  expect(next.getItem('pool.kim.idToken')).toBe('secret-3');
});
