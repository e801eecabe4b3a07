/*
 * Draws four small state hooks by themselves and checks what each returns from one drawing to the
 * next. State is changed inside act, so its effects have run before the result is read. The cases
 * turn on timing: whether a value shows at once, after the next drawing, or only until its source
 * moves.
 */
import { act, renderHook } from '@testing-library/react-native';
import { usePreviousState } from './usePreviousState';
import { usePull } from './usePull';
import { useRefState } from './useRefState';
import { useSyncState } from './useSyncState';

test('an edit holds until its source changes', () => {
  const { result, rerender } = renderHook(({ source }: { source: string }) => useSyncState(source), {
    initialProps: { source: 'saved' },
  });
  act(() => result.current[1]('edited'));
  // The same source again must not undo the edit; only a different one may.
  rerender({ source: 'saved' });
  expect(result.current[0]).toBe('edited');
  rerender({ source: 'newer' });
  expect(result.current[0]).toBe('newer');
});

test('the newest value can be read before the next drawing', () => {
  const { result } = renderHook(() => useRefState(1));
  act(() => {
    result.current[1](2);
    result.current[1](last => last + 5);
    // Still inside act, before the hook is drawn again: the second update must build on 2, not on
    // the drawn 1, so 2 + 5 gives 7.
    expect(result.current[2].current).toBe(7);
  });
  expect(result.current[0]).toBe(7);
});

test('the value of the drawing before', () => {
  const { result, rerender } = renderHook(({ value }: { value: number }) => usePreviousState(value), {
    initialProps: { value: 1 },
  });
  const seen = [result.current];
  // The repeated 2 shows that drawings count, not changes: the third drawing answers 2, the value
  // of the second.
  for (const value of [2, 2]) {
    rerender({ value });
    seen.push(result.current);
  }
  expect(seen).toEqual([undefined, 1, 2]);
});

test('a list counts as pulled until it has been read, and not when it is read by itself', () => {
  const refresh = jest.fn();
  const { result, rerender } = renderHook(
    ({ isRefreshing }: { isRefreshing: boolean }) => usePull(isRefreshing, refresh),
    {
      initialProps: { isRefreshing: false },
    },
  );
  const during = (isRefreshing: boolean) => {
    rerender({ isRefreshing });
    return result.current.isPulled;
  };
  expect([during(true), during(false)]).toEqual([false, false]);
  act(() => result.current.pull());
  // The pull marks the first reading. Its end clears the mark, so the next reading, which nobody
  // pulled, gives false again.
  expect([during(true), during(false), during(true)]).toEqual([true, false, false]);
  expect(refresh).toHaveBeenCalledTimes(1);
});
