import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PaperProvider } from 'react-native-paper';
import { phoneRecords } from '@/core/phone/records';
import { VTSearchBar } from './VTSearchBar';
import { VTSearchBarBottomSheet } from './VTSearchBarBottomSheet';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const draw = (element: React.ReactElement) => render(element, { wrapper: PaperProvider });
const type = (text: string) => fireEvent.changeText(screen.getByTestId('SEARCH'), text);
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('quick typing reports only its last text without the blank of a suggested word, half a second after the last key', () => {
  const search = jest.fn();
  draw(<VTSearchBar onChangeText={search} testID="SEARCH" />);
  for (const text of ['p', 'pu', 'pum ']) {
    type(text);
    wait(300);
  }
  expect(search).not.toHaveBeenCalled();
  wait(200);
  expect(search.mock.calls).toEqual([['pum']]);
});

test('a bar that was closed reports nothing more', () => {
  const search = jest.fn();
  const { unmount } = draw(<VTSearchBar onChangeText={search} testID="SEARCH" />);
  type('pump');
  unmount();
  wait(1000);
  expect(search).not.toHaveBeenCalled();
});

test('clearing a sheet search drops the text still waiting', () => {
  const search = jest.fn();
  const clear = jest.fn();
  draw(
    <VTSearchBarBottomSheet onChangeText={search} onClearPress={clear} onKeyboardShow={jest.fn()} testID="SEARCH" />,
  );
  type('pump');
  fireEvent.press(screen.getByTestId('SEARCH/BTN_CLOSE'));
  wait(1000);
  expect(clear).toHaveBeenCalledTimes(1);
  expect(search).not.toHaveBeenCalled();
});

test('select all and clear all say which of them was pressed; a hidden one is gone', () => {
  const all = jest.fn();
  const { rerender } = draw(<VTSearchBarBottomSheet onAllAction={all} onKeyboardShow={jest.fn()} testID="SEARCH" />);
  fireEvent.press(screen.getByTestId('SEARCH/BTN_SELECT_ALL'));
  fireEvent.press(screen.getByTestId('SEARCH/BTN_CLEAR_ALL'));
  expect(all.mock.calls).toEqual([[true], [false]]);
  rerender(<VTSearchBarBottomSheet hideSelectAll onKeyboardShow={jest.fn()} testID="SEARCH" />);
  expect(screen.queryByTestId('SEARCH/BTN_SELECT_ALL')).toBeNull();
});

test('opening the bar is felt once', () => {
  const before = phoneRecords.length;
  const { rerender } = draw(<VTSearchBar testID="SEARCH" />);
  rerender(<VTSearchBar testID="SEARCH" />);
  expect(phoneRecords.slice(before).map(({ args }) => args)).toEqual([['soft']]);
});
