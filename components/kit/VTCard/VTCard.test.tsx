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

test.each(['press', 'longPress'])('a %s means what lay under the finger when it came down', event => {
  const taken: string[] = [];
  const row = (name: string) => {
    const take = () => taken.push(name);
    return <VTCard testID="CARD" onPress={take} onLongPress={take} />;
  };
  const { rerender } = render(row('pump'));
  const tell = (type: string) => fireEvent(screen.getByTestId('CARD'), type);
  tell('pressIn');
  rerender(row('fan'));
  tell('pressOut');
  tell(event);
  jest.advanceTimersByTime(1000);
  tell(event);
  expect(taken).toEqual(['pump', 'fan']);
});
