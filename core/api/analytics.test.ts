/*
 * Checks the analytics client in two ways. The first test signs in at a local cloud and reads from
 * its request log what was asked and whether a bearer came along. The others replace the client by
 * one that never answers and move fake time forward, to see when a question gives up. The modules
 * under test are imported inside the tests, after the cloud has started.
 */
import { loggedRequests } from '@/local-cloud/core/requestLog';
import type { Cloud } from '@/local-cloud/core/server';
import { startCloudForApp } from '@/test/cloud';

let cloud: Cloud;
beforeAll(async () => {
  cloud = await startCloudForApp();
});
afterAll(() => cloud.close());

test('asks below the organisation with the bearer of the session, and fails without one', async () => {
  const { AuthService } = await import('@/core/identity/AuthService');
  const { getAnalyticsApi } = await import('./analytics');
  const auth = new AuthService();
  auth.configure({});
  // Has to come before the sign-in: the token is fetched for each request, so this one fails for
  // want of a user.
  await expect(getAnalyticsApi('acme').meta()).rejects.toThrow('No current user');

  await auth.signIn({ email: 'user@acme.test', password: 'Sample-pass-1' });
  // What the service answers doesn't matter here, so failures are swallowed; the log is what
  // counts, and it is compared in the order of these calls.
  for (const slug of ['acme', ''])
    await getAnalyticsApi(slug)
      .meta()
      .catch(() => undefined);
  const asked = loggedRequests().filter(({ path }) => path.includes('/v1/meta'));
  expect(asked).toMatchObject([
    { path: expect.stringMatching(/acme\/v1\/meta/), hasBearer: true },
    { path: expect.stringMatching(/\/\/v1\/meta|^\/v1\/meta/), hasBearer: true },
  ]);
});

describe('a question', () => {
  beforeEach(() => void jest.useFakeTimers());
  afterEach(() => void jest.useRealTimers());

  /** Begins one that the service never answers. */
  const begin = async () => {
    const { askAnalytics } = await import('./analytics');
    // Ignores even the abort signal, so an outcome can come from nowhere but askAnalytics itself.
    const load = jest.fn((_query: object, _options: { progressCallback: () => void; signal: AbortSignal }) => {
      return new Promise(() => undefined);
    });
    const outcome = askAnalytics({ load } as never, {}).catch((error: Error) => error.message);
    // Can be read at once, because askAnalytics calls load before it waits for anything.
    const [, { progressCallback, signal }] = load.mock.calls[0]!;
    return { outcome, tellProgress: progressCallback, signal };
  };

  test('ends after a minute of silence; while the service computes, it may take long', async () => {
    const { outcome, tellProgress, signal } = await begin();
    await jest.advanceTimersByTimeAsync(50_000);
    tellProgress();
    // The report at 50 seconds started the minute anew. The question is still alive at 109,999 ms
    // and ends with the next one, 60,000 ms after the report.
    await jest.advanceTimersByTimeAsync(59_999);
    expect(signal.aborted).toBe(false);
    await jest.advanceTimersByTimeAsync(1);
    expect([await outcome, signal.aborted]).toEqual(['time-out', true]);
  });

  test('ends with the stay of its user, before its next request would go out in the name of another one', async () => {
    const { forgetStoredSession } = await import('@/core/identity/storedSession');
    const { outcome, tellProgress, signal } = await begin();
    // Nothing ends at this moment. The next report notices that the user has gone and ends the
    // question without any time passing.
    forgetStoredSession();
    tellProgress();
    expect([await outcome, signal.aborted]).toEqual(['time-out', true]);
  });
});
