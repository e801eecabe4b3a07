import { fireEvent, render, screen } from '@testing-library/react-native';
import { PaperProvider } from 'react-native-paper';
import { phoneRecords } from '@/core/phone/records';
import { SelectBottomSheetItem, SelectionType } from './SelectBottomSheetItem';

const hapticsOf = (run: () => void) => {
  const before = phoneRecords.length;
  run();
  return phoneRecords.slice(before).map(({ args }) => args[0]);
};

test.each([
  ['a chosen radio row reports false and is felt softly', SelectionType.RADIO_BUTTON, true, false, [[false]], ['soft']],
  ['a row to tick reports true', SelectionType.CHECK_BOX, false, false, [[true]], ['light']],
  ['a disabled radio row stays silent', SelectionType.RADIO_BUTTON, false, true, [], []],
  ['a disabled check row warns', SelectionType.CHECK_BOX, false, true, [], ['warning']],
])('%s', (_name, selectionType, isSelected, isDisabled, reports, haptics) => {
  const press = jest.fn();
  render(
    <SelectBottomSheetItem
      text="Email"
      testID="ROW"
      onButtonPress={press}
      {...{ selectionType, isSelected, isDisabled }}
    />,
    { wrapper: PaperProvider },
  );
  expect(hapticsOf(() => fireEvent.press(screen.getByTestId('ROW')))).toEqual(haptics);
  expect(press.mock.calls).toEqual(reports);
});
