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
  await expect(getAnalyticsApi('acme').meta()).rejects.toThrow('No current user');

  await auth.signIn({ email: 'user@acme.test', password: 'Sample-pass-1' });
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

test('a question ends after a minute of silence; while the service computes, it may take long', async () => {
  jest.useFakeTimers();
  try {
    const { askAnalytics } = await import('./analytics');
    let tellProgress = (): void => undefined;
    const client = {
      load: (_: unknown, { progressCallback }: { progressCallback: () => void }) => {
        tellProgress = progressCallback;
        return new Promise(() => undefined);
      },
    };
    const outcome = askAnalytics(client as never, {}).catch((error: Error) => error.message);
    await jest.advanceTimersByTimeAsync(50_000);
    tellProgress();
    await jest.advanceTimersByTimeAsync(59_999);
    expect(jest.getTimerCount()).toBe(1);
    await jest.advanceTimersByTimeAsync(1);
    expect(await outcome).toBe('time-out');
  } finally {
    jest.useRealTimers();
  }
});
