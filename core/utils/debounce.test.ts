/*
 * Replays one fixed series of calls under different options on a fake clock, and compares which
 * value ran and how many milliseconds after the start.
 */
import { debounce } from './debounce';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// Calls at 0, 60 and 120 ms with a wait of 100 are one burst, the one at 400 ms is another.
const runs = (options?: Parameters<typeof debounce>[2]) => {
  const seen: [number, number][] = [];
  const start = Date.now();
  const call = debounce((value: number) => seen.push([value, Date.now() - start]), 100, options);
  for (const [atMs, value] of [
    [0, 1],
    [60, 2],
    [120, 3],
    [400, 4],
  ] as const) {
    // The fake clock moves Date.now too, so this steps by just the time left; timers due on the
    // way run before the call.
    jest.advanceTimersByTime(atMs - (Date.now() - start));
    call(value);
  }
  jest.advanceTimersByTime(1000);
  return seen;
};

test('the end of a burst runs with its last arguments', () =>
  expect(runs()).toEqual([
    [3, 220],
    [4, 500],
  ]));

test('the start of a burst runs at once, the rest is dropped', () =>
  expect(runs({ leading: true, trailing: false })).toEqual([
    [1, 0],
    [4, 400],
  ]));

// The call at 400 ms leaves nothing waiting, so its timer ends without a second run.
test('with both edges a single call runs once', () =>
  expect(runs({ leading: true })).toEqual([
    [1, 0],
    [3, 220],
    [4, 400],
  ]));

// The limit at 90 ms closes the burst, so the call at 120 starts a new one, whose limit at 210
// comes before its wait ends at 220.
test('a burst that goes on runs at its limit', () =>
  expect(runs({ maxWaitMs: 90 })).toEqual([
    [2, 90],
    [3, 210],
    [4, 490],
  ]));

test('a cancelled call never runs', () => {
  const run = jest.fn();
  const call = debounce(run, 100);
  call();
  call.cancel();
  jest.advanceTimersByTime(1000);
  expect(run).not.toHaveBeenCalled();
});
