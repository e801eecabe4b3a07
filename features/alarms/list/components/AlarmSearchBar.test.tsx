import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect, useRef, useState } from 'react';
import type { VTTextInputRef } from '@/components/kit/VTTextInput/VTTextInput';
import { renderInApp } from '@/test/render';
import { selectAlarmList } from '../../selectors';
import { AlarmsScreenTestIDs } from '../../testIds';
import { AlarmsListActions } from '../actions';
import { AlarmSearchBar } from './AlarmSearchBar';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** The list and its search go while other alarms load. */
const Bar = ({ isLoading = false }) => {
  const [isOpen, setIsOpen] = useState(true);
  const field = useRef<VTTextInputRef>(null);
  return isLoading ? null : (
    <AlarmSearchBar isSearchBarOpen={isOpen} setIsSearchBarOpen={setIsOpen} searchBarTextInputRef={field} />
  );
};

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const field = () => screen.queryByTestId(AlarmsScreenTestIDs.SEARCH_BAR);

it('stays open while its text is changed or emptied, and closes when the sidebar ends the search', async () => {
  const app = renderInApp(<Bar />);
  for (const text of ['Pump', '', 'Belt']) {
    fireEvent.changeText(field()!, text);
    await pass(600);
    expect(selectAlarmList(app.state()).alarmFilters.name).toBe(text);
    expect(field()).not.toBeNull();
  }
  act(() => app.dispatch(AlarmsListActions.resetAlarmListAllFilters('default_filters')));
  await pass(600);
  expect(field()).toBeNull();
});

it('a list that comes back from another load is not narrowed by a search that nobody sees', async () => {
  let load: (isLoading: boolean) => void = () => undefined;
  const Screen = () => {
    const [isLoading, setIsLoading] = useState(false);
    useEffect(() => {
      load = setIsLoading;
    }, []);
    return <Bar isLoading={isLoading} />;
  };
  const app = renderInApp(<Screen />);
  fireEvent.changeText(field()!, 'Pump');
  await pass(600);
  act(() => load(true));
  act(() => load(false));
  await pass(600);
  expect(field()).toBeNull();
  expect(selectAlarmList(app.state()).alarmFilters.name).toBe('');
});
