import { fireEvent, render, screen } from '@testing-library/react-native';
import { phoneRecords } from '@/core/phone/records';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTCard } from './VTCard';

beforeEach(() => {
  jest.useFakeTimers();
  phoneRecords.length = 0;
});
afterEach(() => jest.useRealTimers());

const pressThrice = (pauseMs: number) => {
  for (let count = 0; count < 3; count += 1) {
    fireEvent.press(screen.getByTestId('CARD'));
    jest.advanceTimersByTime(pauseMs);
  }
};

test.each([
  [300, 1],
  [600, 3],
])('of three presses %s ms apart %s count', (pauseMs, counted) => {
  const onPress = jest.fn();
  render(
    <VTCard testID="CARD" onPress={onPress} enableHapticsOnPress>
      <VTText>Pump</VTText>
    </VTCard>,
  );
  pressThrice(pauseMs);
  expect(onPress).toHaveBeenCalledTimes(counted);
  expect(phoneRecords.map(({ args }) => args[0])).toEqual(Array(counted).fill('soft'));
});

test('a disabled card takes neither press nor hold', () => {
  const onPress = jest.fn();
  render(<VTCard testID="CARD" onPress={onPress} onLongPress={onPress} isDisabled />);
  fireEvent.press(screen.getByTestId('CARD'));
  fireEvent(screen.getByTestId('CARD'), 'longPress');
  expect(onPress).not.toHaveBeenCalled();
});

test('a hold means what lay under the finger when it came down', () => {
  const taken: string[] = [];
  const row = (name: string) => <VTCard testID="CARD" onLongPress={() => taken.push(name)} />;
  const { rerender } = render(row('pump'));
  const tell = (event: string) => fireEvent(screen.getByTestId('CARD'), event);
  tell('pressIn');
  rerender(row('fan'));
  tell('longPress');
  tell('pressOut');
  tell('longPress');
  expect(taken).toEqual(['pump', 'fan']);
});
