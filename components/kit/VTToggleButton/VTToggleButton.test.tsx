import { fireEvent, render, screen } from '@testing-library/react-native';
import { PaperProvider } from 'react-native-paper';
import { VTToggleButton } from './VTToggleButton';

const draw = (props: { selectedIndex?: string; cycleIndexOnPress?: boolean; disabledButtonIndex?: string }) => {
  const select = jest.fn();
  render(
    <VTToggleButton
      btnIndices={['a', 'h', 'x']}
      buttonLabels={['Active', 'Historical Alarms', 'X']}
      setSelectedIndex={select}
      testID="phase"
      {...props}
    />,
    {
      wrapper: PaperProvider,
    },
  );
  return select;
};

test('pressing a choice selects it, also the one selected already; a disabled one does nothing', () => {
  const select = draw({ selectedIndex: 'h', disabledButtonIndex: 'x' });
  fireEvent.press(screen.getByTestId('PHASE/HISTORICAL_ALARMS'));
  fireEvent.press(screen.getByTestId('PHASE/ACTIVE'));
  fireEvent.press(screen.getByTestId('PHASE/X'));
  expect(select.mock.calls).toEqual([['h'], ['a']]);
});

test.each([
  ['a', 'h'],
  ['h', 'x'],
  ['x', 'a'],
  ['unknown', 'a'],
  [undefined, 'a'],
])('cycling from %s to %s', (selectedIndex, next) => {
  const select = draw({ selectedIndex, cycleIndexOnPress: true });
  fireEvent.press(screen.getByTestId('phase_CYCLE_TOGGLE'));
  expect(select.mock.calls).toEqual([[next]]);
});
