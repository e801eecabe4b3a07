import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { PaperProvider } from 'react-native-paper';
import { VTText } from '@/components/kit/VTText/VTText';
import { placeOf, sideFor } from './place';
import { VTRichTooltip } from './VTRichTooltip';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test.each([
  [150, 20, 'bottom'],
  [190, 20, 'top'],
  [700, 20, 'top'],
])('an anchor at %s, %s high, on a screen of 800 has its bubble at the %s', (top, height, side) => {
  expect(sideFor({ y: top, height }, 800)).toBe(side);
});

test('a bubble is centred on its anchor and stays on the screen', () => {
  const layer = { x: 0, y: 24, width: 400, height: 800 };
  const anchor = { x: 180, y: 324, width: 40, height: 20 };
  expect(placeOf(anchor, 'top', layer, { width: 100, height: 50 })).toEqual({ left: 150, top: 225 });
  expect(placeOf({ ...anchor, x: 360 }, 'bottom', layer, { width: 100, height: 50 })).toEqual({ left: 290, top: 345 });
});

test('a hold opens the bubble until a second after its end; a disabled one stays closed', () => {
  jest
    .spyOn(
      View.prototype as unknown as { measureInWindow: (done: (...sizes: number[]) => void) => void },
      'measureInWindow',
    )
    .mockImplementation(done => done(0, 400, 100, 20));
  const tooltip = (disabled: boolean) => (
    <VTRichTooltip content={<VTText>4 minutes ago</VTText>} disabled={disabled}>
      <VTText>Sensor</VTText>
    </VTRichTooltip>
  );
  const { rerender } = render(tooltip(false), { wrapper: PaperProvider });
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
