/*
 * Runs the timing hooks on fake timers and records what they did in lists, which are compared at
 * the end. Time passes only where a test advances it, so each expected list follows from the steps
 * before it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useDebouncedEffect } from './useDebouncedEffect';
import { useDeepCompareEffect } from './useDeepCompareEffect';
import { useDelayedCallback } from './useDelayedCallback';
import { useIsOnScreen } from './useIsOnScreen';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  [true, ['b']],
  [false, ['a', 'b']],
])('a new but equal list starts nothing; with the first run skipped %s', (skipFirst, expected) => {
  const ran: string[] = [];
  const cleaned: string[] = [];
  const useWatched = ({ name }: { name: string }) =>
    useDeepCompareEffect(
      () => {
        ran.push(name);
        // A skipped first run leaves no cleanup behind, so the cleaned names equal the ones that
        // ran: "a" is cleaned when "b" replaces it, "b" on unmounting.
        return () => void cleaned.push(name);
      },
      [{ name }],
      skipFirst,
    );
  const { rerender, unmount } = renderHook(useWatched, { initialProps: { name: 'a' } });
  rerender({ name: 'a' });
  rerender({ name: 'b' });
  rerender({ name: 'b' });
  expect(ran).toEqual(expected);
  unmount();
  expect(cleaned).toEqual(expected);
});

test('a debounced effect waits until what it watches rests, and ends with its screen', () => {
  const ran: string[] = [];
  const { rerender, unmount } = renderHook(
    ({ text }: { text: string }) => useDebouncedEffect(() => void ran.push(text), [text], 100),
    {
      initialProps: { text: 'p' },
    },
  );
  jest.advanceTimersByTime(60);
  rerender({ text: 'pu' });
  jest.advanceTimersByTime(60);
  // The same text must not restart the wait. "pu" began at 60 and is due at 160, so it has run by
  // 180; a restart at 120 would leave the list empty.
  rerender({ text: 'pu' });
  jest.advanceTimersByTime(60);
  expect(ran).toEqual(['pu']);
  rerender({ text: 'pump' });
  unmount();
  jest.advanceTimersByTime(500);
  expect(ran).toEqual(['pu']);
});

test('only a value that held for the whole delay is handed on', () => {
  const take = jest.fn();
  const { rerender } = renderHook(({ value }: { value: number }) => useDelayedCallback(value, take, 100), {
    initialProps: { value: 1 },
  });
  // 1 is replaced at once and 2 after 60 of the 100, so neither is handed on.
  rerender({ value: 2 });
  jest.advanceTimersByTime(60);
  rerender({ value: 3 });
  jest.advanceTimersByTime(200);
  expect(take.mock.calls).toEqual([[3]]);
});

test('contents are on screen a whole frame after they were drawn, and new ones after theirs', () => {
  const frame = () => act(() => jest.advanceTimersToNextTimer());
  const { result, rerender } = renderHook(useIsOnScreen, { initialProps: true });
  const seen = [result.current];
  const look = () => void seen.push(result.current);
  frame();
  look();
  frame();
  look();
  // Leaving and returning starts the count again: the old true must not show through before two
  // more frames have passed.
  rerender(false);
  rerender(true);
  look();
  frame();
  frame();
  look();
  expect(seen).toEqual([false, false, true, false, true]);
});
