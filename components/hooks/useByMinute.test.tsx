/*
 * Runs useByMinute on a fake clock that starts at 0, and counts the drawings of two rows whose
 * texts change at different paces.
 */
import { act, render } from '@testing-library/react-native';
import { useByMinute } from './useByMinute';

beforeEach(() => jest.useFakeTimers({ now: 0 }));
afterEach(() => jest.useRealTimers());

test('of many rows only those are drawn whose text has changed; without rows nothing ticks', () => {
  const draws: string[] = [];
  const Row = ({ stepMinutes }: { stepMinutes: number }) => {
    const age = useByMinute(() => Math.floor(Date.now() / 60_000 / stepMinutes));
    draws.push(`${stepMinutes}: ${age}`);
    return null;
  };
  const { unmount } = render(
    <>
      <Row stepMinutes={1} />
      <Row stepMinutes={60} />
    </>,
  );
  // After one minute the first row reads 1, while the other still gets floor(1 / 60) = 0 and isn't
  // drawn again.
  act(() => jest.advanceTimersByTime(60_000));
  expect(draws).toEqual(['1: 0', '60: 0', '1: 1']);
  unmount();
  // The last row to go must stop the shared timer.
  expect(jest.getTimerCount()).toBe(0);
});
