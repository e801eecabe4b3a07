// What a signed-in user may ask of the cloud's own services: IoT policy, log bucket, live data.
import { keyPolicyHolder } from '@/core/config/storageKeys';
import { keyValue } from '@/core/phone/keyValue';
import { publish } from '@/local-cloud/core/broker';
import { storedFiles } from '@/local-cloud/core/files';
import type { Cloud } from '@/local-cloud/core/server';
import { identityIdOf } from '@/local-cloud/identity/credentials';
import { attachedPolicies } from '@/local-cloud/identity/identityPoolRoutes';
import { startCloudForApp } from '@/test/cloud';
import type { AuthService as Service } from './AuthService';
import type { TopicMessage } from './broker';

let cloud: Cloud;
let auth: Service;

beforeAll(async () => {
  cloud = await startCloudForApp();
  // The import at the top is of the type only; the module itself is loaded here, once the local
  // cloud is running.
  const { AuthService } = await import('./AuthService');
  auth = new AuthService();
  auth.configure({});
  await auth.signIn({ email: 'user@acme.test', password: 'Sample-pass-1' });
});
afterAll(() => cloud.close());

test('attaches the policy to the identity', async () => {
  await auth.attachIoTPolicies();
  expect(attachedPolicies(identityIdOf('user@acme.test'))).toEqual(['RO-zuzeduvi_zeviv-aravod']);
});

test('an account that signs in meanwhile is not taken for one that has the policy', async () => {
  const { lastUser, readStoredSession, storeSession } = await import('./storedSession');
  const { session } = readStoredSession()!;
  const first = lastUser();
  // Only the name in the payload changes; the token text stays valid for the requests.
  const idToken = { ...session.idToken, payload: { ...session.idToken.payload, 'cognito:username': 'next' } };
  const send = globalThis.fetch;
  // Each request first stores the other account's session, so the user changes while the policy is
  // being attached. The real fetch was taken before the spy, or this would call itself.
  const sending = jest.spyOn(globalThis, 'fetch').mockImplementation((...request) => {
    storeSession({ ...session, idToken });
    return send(...request);
  });
  await auth.attachIoTPolicies();
  sending.mockRestore();
  expect(lastUser()).toBe('next');
  // The note must name the account that the work was begun for, not the one that is signed in at
  // its end.
  expect(await keyValue.getItem(keyPolicyHolder)).toBe(first);
  // The later tests go on with the first user's session.
  storeSession(session);
});

// Keys are renewed five minutes before they run out. For keys that last an hour that is after 55
// minutes, which lies between the two cases.
test.each([
  ['keeps its keys', 50, true],
  ['gets new keys before the old ones run out', 57, false],
])('%s (after %i minutes)', async (_, minutes, isSame) => {
  const { getCredentials } = await import('./credentials');
  const before = await getCredentials();
  const later = Date.now() + minutes * 60_000;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(later);
  const after = await getCredentials();
  clock.mockRestore();
  // Kept keys come back as the very same object, while a new request builds another, so identity
  // tells the two apart.
  expect(after === before).toBe(isSame);
});

test('uploads a log under its name', async () => {
  const { uploadLog } = await import('./logBucket');
  // The letter ü takes two bytes in UTF-8, so a wrong encoding would show.
  await uploadLog('user/dev_user@acme.test_1.log', 'line ü');
  const [log] = storedFiles();
  expect(log).toMatchObject({ type: 'text/plain' });
  expect(log!.key).toContain('dev_user@acme.test_1.log');
  expect(log!.bytes.toString()).toBe('line ü');
});

test('live messages come parsed until the caller has enough', async () => {
  auth.connectToMQTTBroker();
  const received: unknown[] = [];
  let hear: (message: TopicMessage) => void = () => undefined;
  // Each call puts a new resolver in place, so it must come before the message it is to catch.
  const next = () => new Promise<TopicMessage>(resolve => (hear = resolve));
  const subscription = auth.getDataFromTopic(['sensor/7']).subscribe({
    next: message => {
      received.push(message.value);
      hear(message);
    },
  });
  const first = next();
  // Nothing tells when the broker has granted the topic, so the message is sent every 20 ms until
  // one arrives.
  const sending = setInterval(() => void publish('sensor/7', { reading: 1 }), 20);
  expect(await first).toEqual({ value: { reading: 1 } });
  clearInterval(sending);

  subscription.unsubscribe();
  // Several messages may have come by now, so the count is compared with itself and not with 1.
  const count = received.length;
  await publish('sensor/7', { reading: 2 });
  expect(received).toHaveLength(count);
});
