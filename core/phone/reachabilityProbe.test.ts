/*
 * Drives the probe with scripted fetch answers under fake timers and compares the facts that a
 * listener is told. `begin` starts a probe with a queue of answers; the later tests then replace
 * fetch to delay the answers or give them by hand. Time has to be advanced asynchronously, because
 * a probe awaits promises between its timers.
 */
import { probeReachability } from './reachabilityProbe';

type Answer = 'yes' | 'no' | 'dropped';

const online = { isConnected: true, isInternetReachable: true };
const unreachable = { isConnected: true, isInternetReachable: false };
const cut = { isConnected: false, isInternetReachable: false };

const begin = (answers: Answer[], isCut = false) => {
  globalThis.fetch = async () => {
    // Once the script has run out, further probes succeed.
    const answer = answers.shift() ?? 'yes';
    if (answer === 'dropped') throw new Error('reset');
    return new Response(null, { status: answer === 'yes' ? 204 : 503 });
  };
  const told: unknown[] = [];
  let change = (): void => undefined;
  const listen = probeReachability({
    isCut: () => isCut,
    listen: onChange => {
      change = onChange;
      return () => undefined;
    },
    pauseMs: { reachable: 60_000, unreachable: 5_000 },
  });
  const stop = listen(facts => told.push(facts));
  return { told, stop, change: () => change() };
};

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

it.each<[string, Answer[], boolean, unknown[]]>([
  ['one dropped request is no loss', ['yes', 'dropped', 'yes'], false, [online]],
  ['two in a row are', ['yes', 'dropped', 'dropped', 'yes'], false, [online, unreachable, online]],
  ['the first counts as long as nothing is known', ['dropped', 'yes'], false, [unreachable, online]],
  ['a plain "no" counts at once', ['yes', 'no', 'yes'], false, [online, unreachable, online]],
  ['without any network the first counts', ['dropped'], true, [cut, online]],
])('%s', async (_, answers, isCut, expected) => {
  const { told, stop } = begin(answers, isCut);
  // After a success the probe pauses 60 seconds, otherwise 5. The longest script, "yes, dropped,
  // dropped, yes", therefore asks at 0, 60, 65 and 70 seconds.
  await jest.advanceTimersByTimeAsync(75_000);
  stop();
  expect(told).toEqual([{ isConnected: null, isInternetReachable: null }, ...expected]);
});

it('a network that swallows everything shows soon at the start, and a slow answer later is no loss', async () => {
  const { told, stop } = begin([]);
  // The first probe waits for a zero-delay timer, so a fetch replaced right after `begin` still
  // serves it.
  const answerAfter = (ms: number) => {
    globalThis.fetch = (_, init) =>
      new Promise((resolve, reject) => {
        setTimeout(() => resolve(new Response(null, { status: 204 })), ms);
        init?.signal?.addEventListener('abort', () => reject(new Error('aborted')));
      });
  };
  answerAfter(600_000);
  await jest.advanceTimersByTimeAsync(6000);
  expect(told.at(-1)).toEqual(unreachable);
  // The first probe was aborted at 5 seconds, so the next starts at 10. By then something is known
  // and the limit is 15 seconds, which an answer after 12 meets.
  answerAfter(12_000);
  await jest.advanceTimersByTimeAsync(180_000);
  stop();
  expect(told.slice(1)).toEqual([unreachable, online]);
});

it('an answer over a network that is gone says nothing of the new one', async () => {
  const { told, stop, change } = begin([]);
  const late: ((answer: Response) => void)[] = [];
  globalThis.fetch = () => new Promise(resolve => late.push(resolve));
  await jest.advanceTimersByTimeAsync(1);
  change();
  await jest.advanceTimersByTimeAsync(1);
  // `late[1]` belongs to the probe begun after the change and `late[0]` to the one before. The
  // older 503 comes last and must not undo the newer answer.
  late[1]!(new Response(null, { status: 204 }));
  await jest.advanceTimersByTimeAsync(1);
  late[0]!(new Response(null, { status: 503 }));
  await jest.advanceTimersByTimeAsync(1);
  stop();
  expect(told.at(-1)).toEqual(online);
});
