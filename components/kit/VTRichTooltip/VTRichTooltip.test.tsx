import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { sideFor } from './bubble';
import { VTRichTooltip } from './VTRichTooltip';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test.each([
  [150, 20, 'bottom'],
  [190, 20, 'top'],
  [700, 20, 'top'],
])('an anchor at %s, %s high, on a screen of 800 has its bubble at the %s', (top, height, side) => {
  expect(sideFor(top, height, 800)).toBe(side);
});

test('a hold opens the bubble until a second after its end; a disabled one stays closed', () => {
  jest.spyOn(View.prototype as unknown as { measureInWindow: (done: (...sizes: number[]) => void) => void }, 'measureInWindow').mockImplementation(done => done(0, 400, 100, 20));
  const tooltip = (disabled: boolean) => (
    <VTRichTooltip content={<VTText>4 minutes ago</VTText>} disabled={disabled}>
      <VTText>Sensor</VTText>
    </VTRichTooltip>
  );
  const { rerender } = render(tooltip(false));
  const anchor = screen.getByText('Sensor');
  fireEvent(anchor, 'longPress');
  pass(60);
  expect(screen.getByText('4 minutes ago')).toBeTruthy();
  fireEvent(anchor, 'pressOut');
  pass(900);
  expect(screen.getByText('4 minutes ago')).toBeTruthy();
  pass(200);
  expect(screen.queryByText('4 minutes ago')).toBeNull();

  rerender(tooltip(true));
  fireEvent(anchor, 'longPress');
  pass(60);
  expect(screen.queryByText('4 minutes ago')).toBeNull();
});
