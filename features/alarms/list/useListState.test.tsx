/*
 * Checks that an alarm can be selected only by a user who holds the right to update alarms. A
 * small component mounts the hook and hands its toggle out to the test, which calls it and reads
 * the selection actions that were dispatched.
 */
import { act } from '@testing-library/react-native';
import { useEffect } from 'react';
import { ALARMS } from '@/core/identity/rightNames';
import { AccessControl } from '@/core/identity/rights';
import { renderInApp } from '@/test/render';
import { AlarmsListActions } from './actions';
import { useListState } from './useListState';

let toggle: (alarmId: number) => void;

const Screen = () => {
  const state = useListState('ASSET', true);
  // The hook makes a new toggle when the right to select changes, so the effect hands out the
  // current one.
  useEffect(() => {
    toggle = state.toggle;
  }, [state.toggle]);
  return null;
};

it.each([
  ['may change', [ALARMS.VIEW, ALARMS.UPDATE], [7]],
  ['only sees', [ALARMS.VIEW], []],
])('who %s alarms selects as many of them', (_, permissions, selected) => {
  const { dispatched } = renderInApp(
    <AccessControl value={{ permissions }}>
      <Screen />
    </AccessControl>,
  );
  act(() => toggle(7));
  const toggled = dispatched.filter(({ type }) => type === AlarmsListActions.toggleAlarmSelection.type);
  expect(toggled.map(action => (action as ReturnType<typeof AlarmsListActions.toggleAlarmSelection>).alarmId)).toEqual(
    selected,
  );
});
