import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { PaperProvider } from 'react-native-paper';
import { VTCheckboxFlashList, type VTCheckboxFlashListHandle } from './VTCheckboxFlashList';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pumps = ['Pump A', 'Main pump', 'Fan', 'Mill', 'Saw'].map((name, place) => ({ id: place + 1, name }));

const draw = (searchTerm = '') => {
  const reports: number[][] = [];
  const list = createRef<VTCheckboxFlashListHandle>();
  render(
    <VTCheckboxFlashList
      ref={list}
      data={pumps}
      textDisplayFn={pump => pump.name}
      maxCount={2}
      initialCheckedIds={[3, 1, 2, 4, 5]}
      searchTerm={searchTerm}
      onSelectionChange={ids => reports.push(ids)}
    />,
    { wrapper: PaperProvider },
  );
  return { reports, list };
};

const press = (name: string) => fireEvent.press(screen.getByText(name));

test('the limit holds for the first ids and for every press', () => {
  const { reports } = draw();
  press('Mill');
  press('Fan');
  press('Mill');
  press('Saw');
  expect(reports).toEqual([[3, 1], [1], [1, 4]]);
});

test('the limit holds for presses that come faster than the next drawing', () => {
  const { reports } = draw();
  press('Fan');
  act(() => {
    press('Mill');
    press('Saw');
  });
  expect(reports.at(-1)).toEqual([1, 4]);
});

test('what the search hides stays checked, and clearing reports even an empty selection', () => {
  const { reports, list } = draw('PUMP');
  expect(screen.queryByText('Fan')).toBeNull();
  expect(screen.getByText('Main pump')).toBeTruthy();
  press('Pump A');
  act(() => list.current?.clearSelection());
  act(() => list.current?.clearSelection());
  expect(reports).toEqual([[3, 1], [3], [], []]);
});

test('the search finds what can be read, not the ids behind it', () => {
  draw('2');
  expect(pumps.filter(({ name }) => screen.queryByText(name))).toEqual([]);
});
