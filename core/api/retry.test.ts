import { quieten } from '@/test/quietConsole';
import { RequestError } from './requestError';
import { withRetryable } from './retry';
import { APIServices } from './services';
import { waitms } from './waitms';

beforeEach(() => {
  jest.useFakeTimers();
  quieten('error', 'warn');
});
afterEach(() => jest.useRealTimers());

/** Fails with "no 1", "no 2"... until the given try. */
const succeedsAt = (good: number) => {
  let tries = 0;
  return jest.fn(async (_path: string, _signal: AbortSignal) => {
    tries += 1;
    if (tries < good) throw new RequestError(`no ${tries}`);
    return `yes ${tries}`;
  });
};

const outcomeOf = (running: Promise<unknown>) => running.catch((error: Error) => error.message);

test.each([
  ['without further tries', { count: 0 }, 2, 'no 1', 1],
  ['with a success on the third of four tries', { count: 3, delay: 100 }, 3, 'yes 3', 3],
  ['with the last error when all fail', { count: 1, delay: 200 }, 9, 'no 2', 2],
  ['as one try when the count is no number', { count: NaN }, 2, 'no 1', 1],
])('ends %s', async (_, policy, good, expected, calls) => {
  const call = succeedsAt(good);
  const outcome = outcomeOf(withRetryable(policy, call, 'orgs'));
  await jest.runAllTimersAsync();
  expect(await outcome).toBe(expected);
  expect(call).toHaveBeenCalledTimes(calls);
});

test('gives every call its own tries, although callers keep one policy for all', async () => {
  const policy = { count: 2 };
  for (const _ of ['first', 'second', 'third']) {
    const call = succeedsAt(9);
    await outcomeOf(withRetryable(policy, call, 'orgs'));
    expect(call).toHaveBeenCalledTimes(3);
  }
});

test('pauses before the next try', async () => {
  const call = succeedsAt(2);
  const outcome = withRetryable({ count: 1, delay: 200 }, call, 'orgs');
  await jest.advanceTimersByTimeAsync(199);
  expect(call).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1);
  expect(await outcome).toBe('yes 2');
});

test('a try that takes too long fails as "time-out"', async () => {
  const late = () => waitms(500);
  const outcome = outcomeOf(withRetryable({ count: 0, timeoutMs: 100 }, late));
  await jest.advanceTimersByTimeAsync(100);
  expect(await outcome).toBe('time-out');
});

test('a try ends with its time: nothing of it holds up those after it', async () => {
  const signals: AbortSignal[] = [];
  const swallowed = (signal: AbortSignal) => new Promise(() => signals.push(signal));
  const outcome = outcomeOf(withRetryable({ count: 1, timeoutMs: 100 }, swallowed));
  await jest.advanceTimersByTimeAsync(100);
  expect(signals.map(({ aborted }) => aborted)).toEqual([true, false]);
  await jest.advanceTimersByTimeAsync(100);
  expect([signals[1]?.aborted, await outcome]).toEqual([true, 'time-out']);
});

test('what was refused for good is asked once', async () => {
  const refusal = new RequestError('No', { status: 403, data: {} });
  const call = jest.fn(async (_signal: AbortSignal) => Promise.reject(refusal));
  expect(await outcomeOf(withRetryable({ count: 3 }, call))).toBe('No');
  expect(call).toHaveBeenCalledTimes(1);
});

test('a request without a limit of its own ends too', async () => {
  const outcome = outcomeOf(withRetryable({ count: 0 }, () => new Promise(() => undefined)));
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await outcome).toBe('time-out');
});

test('log lines name the path and never its query or a body', async () => {
  const lines = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const call = async (_path: string, _body: unknown, _signal: AbortSignal) => Promise.reject(new Error('refused'));
  await outcomeOf(withRetryable({ count: 0 }, call, 'orgs/user-invite?passcode=hidden', { password: 'hidden' }));
  await outcomeOf(withRetryable({ count: 0 }, call, 'orgs/acme/devices', APIServices.DEVICE));
  const labels = lines.mock.calls.map(([line]) => /args = (.*)/.exec(String(line))?.[1]).filter(Boolean);
  expect(labels).toEqual(['["orgs/user-invite",null]', `["orgs/acme/devices","${APIServices.DEVICE}"]`]);
  expect(JSON.stringify(lines.mock.calls)).not.toContain('hidden');
});
