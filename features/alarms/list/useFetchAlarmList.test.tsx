import { act } from '@testing-library/react-native';
import { useEffect } from 'react';
import type { AlarmPhase, AlarmTypeKey } from '@/core/records/alarm';
import { UserSelfActions } from '@/features/organisation/public';
import { renderInApp } from '@/test/render';
import { AlarmsListActions, type FetchAlarmsPayload } from './actions';
import { useFetchAlarmList } from './useFetchAlarmList';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

type Ask = (isRefresh?: boolean, phase?: AlarmPhase) => void;
let ask: Ask;

/** A visitor asks for its phase before the screen around it has asked for anything. */
const Visitor = ({ ask: askFor, phase }: { ask: Ask; phase?: AlarmPhase }) => {
  useEffect(() => {
    if (phase) askFor(true, phase);
  }, [askFor, phase]);
  return null;
};

const Screen = ({ alarmType, phase }: { alarmType: AlarmTypeKey; phase?: AlarmPhase }) => {
  const { fetchAlarmList } = useFetchAlarmList(alarmType, () => undefined);
  useEffect(() => {
    ask = fetchAlarmList;
  }, [fetchAlarmList]);
  return <Visitor ask={fetchAlarmList} phase={phase} />;
};

const open = (phase?: AlarmPhase) => {
  const drawn = renderInApp(<Screen alarmType="ASSET" phase={phase} />, { slug: { slug: 'acme' } });
  const pass = () => act(() => jest.advanceTimersByTimeAsync(150));
  const fetched = () =>
    drawn.dispatched
      .splice(0)
      .filter(({ type }) => type === AlarmsListActions.fetchAlarmsList.type)
      .map(action => (action as unknown as { payload: FetchAlarmsPayload }).payload);
  return { ...drawn, pass, fetched };
};

const superAdmin = UserSelfActions.fetchSelfSuccess({ role: { name: 'Super Admin' } } as never);

it('loads once for several wishes, and the phase that was asked for first is not lost', async () => {
  const { pass, fetched } = open('historical_alarms');
  await pass();
  expect(fetched()).toEqual([
    expect.objectContaining({ slug: 'acme', isRefreshFetch: false, alarmStatusTypes: ['FIXED', 'FALSE'] }),
  ]);
  act(() => {
    ask(true, 'historical_alarms');
    ask(true, 'active_alarms');
  });
  await pass();
  expect(fetched()).toEqual([
    expect.objectContaining({ isRefreshFetch: true, alarmStatusTypes: ['NEW', 'ACK', 'IN_PROGRESS'] }),
  ]);
});

it('asks again when the role arrives late, and keeps the filters of a link', async () => {
  const { pass, fetched, dispatch, state } = open();
  await pass();
  fetched();
  act(() => dispatch(AlarmsListActions.modifyAlarmFilter('deviceIds', [5])));
  act(() => dispatch(superAdmin));
  await pass();
  expect(fetched()).toEqual([
    expect.objectContaining({ isUserSuperAdmin: true, alarmStatusTypes: ['NEW', 'ACK', 'IN_PROGRESS', 'REVIEW'] }),
  ]);
  expect(state().features.alarms.alarmsList.alarmFilters.deviceIds).toEqual([5]);
});

it('leaves nothing behind', async () => {
  const { pass, state, unmount } = open();
  await pass();
  unmount();
  expect(state().features.alarms.alarmsList.status).toBe('INIT');
});
