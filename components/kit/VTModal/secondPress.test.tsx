import { act, renderHook } from '@testing-library/react-native';
import { ignoreSecondPress, isSecondPress, notePress, notePressing, useCoveredPlace } from './secondPress';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a press that has not ended yet is never covered', () => {
  const { result } = renderHook(useCoveredPlace);
  notePress(100, 500);
  notePressing(true);
  act(ignoreSecondPress);
  expect(result.current).toBeUndefined();
  notePressing(false);
  act(ignoreSecondPress);
  expect(result.current).toEqual({ left: 60, top: 460 });
  act(() => jest.advanceTimersByTime(300));
  expect(result.current).toBeUndefined();
});

test.each([
  ['another touch there', true, 110, 150, true],
  ['one after a while', true, 110, 400, false],
  ['one elsewhere', true, 200, 150, false],
  ['one where nothing has changed', false, 110, 150, false],
])('of a slow phone, %s means what was there before: %s', (_, hasChanged, x, afterMs, isSecond) => {
  isSecondPress(0, 0, 0);
  notePress(100, 500, 7000);
  if (hasChanged) ignoreSecondPress();
  jest.advanceTimersByTime(1000);
  expect(isSecondPress(x, 500, 7000 + afterMs)).toBe(isSecond);
});
