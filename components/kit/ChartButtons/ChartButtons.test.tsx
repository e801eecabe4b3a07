/*
 * Presses the chart buttons and compares the haptics they played, in order, with the expected
 * ones. The haptics are read from phoneRecords, which all tests here share, so it is emptied
 * before each test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { PaperProvider } from 'react-native-paper';
import { phoneRecords } from '@/core/phone/records';
import { ScrollLockButton } from './ChartButtons';
import { CircleChartButton } from './CircleChartButton';

/**
 * Reading also empties: splice(0) takes out every record, so each call returns just what was
 * played since the last one.
 */
const haptics = () => phoneRecords.splice(0).map(({ args }) => args[0]);
beforeEach(() => void haptics());

// The first 'soft' comes from CircleChartButton, the second entry from the lock's own handler.
test.each([
  [true, ['soft', 'light']],
  [false, ['soft', 'soft']],
])('the lock with scrolling on (%s) answers with %j', (isScrollEnabled, expected) => {
  const onPress = jest.fn();
  render(<ScrollLockButton isScrollEnabled={isScrollEnabled} onPress={onPress} testID="LOCK" />, {
    wrapper: PaperProvider,
  });
  fireEvent.press(screen.getByTestId('LOCK'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(haptics()).toEqual(expected);
});

test('a button without an action still answers the touch, a disabled one does not', () => {
  const { rerender } = render(<CircleChartButton tooltipTitle="Info" testID="INFO" />, { wrapper: PaperProvider });
  fireEvent.press(screen.getByTestId('INFO'));
  expect(haptics()).toEqual(['soft']);
  const onPress = jest.fn();
  // The reading above has already taken out the first press, so an empty list proves that this one
  // played nothing.
  rerender(<CircleChartButton tooltipTitle="Info" testID="INFO" disabled onPress={onPress} />);
  fireEvent.press(screen.getByTestId('INFO'));
  expect([onPress.mock.calls.length, haptics()]).toEqual([0, []]);
});
