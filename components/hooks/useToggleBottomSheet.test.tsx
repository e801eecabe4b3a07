/*
 * Drives the toggle under fake timers against a sheet that writes down its calls, so that one list
 * shows which actions came through and in what order.
 */
import { renderHook } from '@testing-library/react-native';
import { useToggleBottomSheet } from './useToggleBottomSheet';

test('taps in quick succession count once, closing puts the first content back, and the next sheet may follow at once', () => {
  jest.useFakeTimers();
  const calls: string[] = [];
  const sheet = {
    current: {
      snapToIndex: (index: number) => calls.push(`snap ${index}`),
      expand: () => calls.push('expand'),
      close: () => calls.push('close'),
    },
  };
  const { result } = renderHook(() =>
    useToggleBottomSheet(sheet, (content: string) => calls.push(content), 'first content'),
  );
  // These come at 0, 90 and 180 ms, each less than 100 ms after the one before, so only the first
  // gets through.
  for (const action of ['open', 'open', 'close']) {
    result.current(action);
    jest.advanceTimersByTime(90);
  }
  jest.advanceTimersByTime(200);
  result.current('full_extend');
  jest.advanceTimersByTime(200);
  result.current('close');
  expect(calls).toEqual(['snap 0', 'expand', 'first content', 'close']);
  // No time has passed since the close, yet this counts: an open after a close cancels the wait.
  result.current('open');
  expect(calls.at(-1)).toBe('snap 0');
  jest.useRealTimers();
});
