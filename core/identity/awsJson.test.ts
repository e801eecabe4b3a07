import { callAwsJson } from './awsJson';

afterEach(() => jest.useRealTimers());

test('a pool that never answers counts as one that could not be reached', async () => {
  jest.useFakeTimers();
  globalThis.fetch = () => new Promise(() => {});
  const answer = callAwsJson('http://pool.test', 'InitiateAuth', {}).catch((error: unknown) => error);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await answer).toMatchObject({ code: 'NetworkError' });
});

test.each([
  ['a guest network that answers in its place', '<html>Welcome</html>', 200, 'NetworkError'],
  ['a service that is down', '<html>Bad gateway</html>', 502, 'UnknownError'],
  ['a refusal', '{"__type":"NotAuthorizedException"}', 400, 'NotAuthorizedException'],
])('%s is told apart', async (_, text, status, code) => {
  globalThis.fetch = async () => new Response(text, { status });
  await expect(callAwsJson('http://pool.test', 'InitiateAuth', {})).rejects.toMatchObject({ code });
});
