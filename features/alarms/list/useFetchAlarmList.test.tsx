import { act } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { fewNewsMissed, newsMissed } from '@/core/channels/missedNews';
import type { AlarmTypeKey } from '@/core/records/alarm';
import { isReload } from '@/core/reducer';
import { useAppSelector } from '@/core/store';
import { UserSelfActions } from '@/features/organisation/public';
import { coveredScreen } from '@/test/coveredScreen';
import { renderInApp } from '@/test/render';
import { selectAlarmList } from '../selectors';
import { sampleAlarm } from '../testing/sampleAlarm';
import { AlarmsListActions, type FetchAlarmsPayload } from './actions';
import { useFetchAlarmList } from './useFetchAlarmList';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

let refresh: () => void;

/** As the alarms' own screen reads its list. */
const Screen = ({ alarmType = 'ASSET' }: { alarmType?: AlarmTypeKey }) => {
  const phase = useAppSelector(selectAlarmList).selectedAlarmPhase;
  const list = useFetchAlarmList({ alarmType, phase });
  useEffect(() => {
    refresh = list.refresh;
  }, [list.refresh]);
  return null;
};

/** As a machine's page does. */
const Tab = () => {
  useFetchAlarmList({ alarmType: 'ASSET', phase: 'active_alarms', preventModalProgress: true });
  return null;
};

const open = (element = <Screen />, before: Parameters<typeof renderInApp>[1] = {}) => {
  const { screen, show } = coveredScreen(element);
  const drawn = renderInApp(screen, { slug: { slug: 'acme' }, ...before });
  /** Returns the requests since the last call, after the cloud has answered all of them. */
  const asked = async () => {
    await act(() => jest.advanceTimersByTimeAsync(150));
    const questions = drawn.dispatched
      .splice(0)
      .filter(({ type }) => type === AlarmsListActions.fetchAlarmsList.type)
      .map(action => (action as unknown as { payload: FetchAlarmsPayload }).payload);
    act(() => {
      for (const question of questions)
        drawn.dispatch(AlarmsListActions.fetchAlarmsListSuccess({ results: [sampleAlarm(1)] }, { ...question }));
    });
    return questions.map(({ phase, isRefreshFetch }) => `${isRefreshFetch ? 'refresh' : 'load'} ${phase}`);
  };
  const changePhase = (phase: 'active_alarms' | 'historical_alarms') =>
    act(() => drawn.dispatch(AlarmsListActions.changeAlarmPhase(phase)));
  return { ...drawn, asked, changePhase, show };
};

it('reads each phase when it is first looked at, whichever came first, and keeps both', async () => {
  const { asked, changePhase } = open();
  changePhase('historical_alarms');
  expect(await asked()).toEqual(['load historical_alarms']);
  changePhase('active_alarms');
  expect(await asked()).toEqual(['refresh active_alarms']);
  changePhase('historical_alarms');
  expect(await asked()).toEqual([]);
});

it("a machine's page reads the open alarms, though the list of all shows the history", async () => {
  const both = (
    <>
      <Screen />
      <Tab />
    </>
  );
  const { asked } = open(both, { before: [AlarmsListActions.changeAlarmPhase('historical_alarms')] });
  expect([...(await asked()), ...(await asked())]).toEqual(['load historical_alarms', 'refresh active_alarms']);
});

it('changes that were missed are read at once where somebody looks, else at the next visit', async () => {
  const { asked, dispatch, show } = open();
  await asked();
  act(() => dispatch(newsMissed()));
  expect(await asked()).toEqual(['refresh active_alarms']);
  show(false);
  jest.setSystemTime(Date.now() + 1000);
  act(() => dispatch(newsMissed()));
  expect(await asked()).toEqual([]);
  show(true);
  expect(await asked()).toEqual(['refresh active_alarms']);
  show(false);
  show(true);
  expect(await asked()).toEqual([]);
});

it('changes of some seconds are read too, but never while an answer is awaited', async () => {
  const { asked, dispatch } = open();
  await act(() => jest.advanceTimersByTimeAsync(150));
  act(() => dispatch(fewNewsMissed('acme')));
  expect(await asked()).toEqual(['load active_alarms']);
  act(() => dispatch(fewNewsMissed('acme')));
  expect(await asked()).toEqual(['refresh active_alarms']);
});

it('a page that is first opened after changes were missed shows none of the old alarms of another screen', async () => {
  const other = coveredScreen(<Screen />);
  let openTab = () => {};
  const Page = () => {
    const [hasTab, setHasTab] = useState(false);
    useEffect(() => {
      openTab = () => setHasTab(true);
    }, []);
    return (
      <>
        {other.screen}
        {hasTab ? <Tab /> : null}
      </>
    );
  };
  const { asked, dispatch } = open(<Page />);
  await asked();
  other.show(false);
  act(() => dispatch(newsMissed()));
  act(() => openTab());
  expect(await asked()).toEqual(['refresh active_alarms']);
});

it('an alarm of which only a message tells is asked for under what is shown', async () => {
  const { asked, dispatch, dispatched, state } = open();
  await asked();
  for (const id of [2, 3]) act(() => dispatch(AlarmsListActions.addAlarmToList([sampleAlarm(id)])));
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(dispatched.filter(isReload)).toHaveLength(1);
  expect(selectAlarmList(state()).phases.active_alarms).toBe('SUCCESS');
  expect(await asked()).toEqual(['refresh active_alarms']);
  expect(await asked()).toEqual([]);
});

it('an alarm that comes while the list is read again is asked for, too', async () => {
  const { asked, dispatch, dispatched } = open();
  await asked();
  const tell = (id: number) => dispatch(AlarmsListActions.addAlarmToList([sampleAlarm(id)]));
  act(() => tell(2));
  await act(() => jest.advanceTimersByTimeAsync(500));
  const [request] = dispatched.filter(isReload) as unknown as { payload: FetchAlarmsPayload }[];
  // What came before the answer is told again right after it.
  act(() => {
    dispatch(
      AlarmsListActions.fetchAlarmsListSuccess({ results: [1, 2].map(id => sampleAlarm(id)) }, request!.payload),
    );
    tell(3);
  });
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(dispatched.filter(isReload)).toHaveLength(2);
});

it('alarms that go on coming do not put off the reading', async () => {
  const { asked, dispatch, dispatched } = open();
  await asked();
  for (let id = 2; id < 10; id += 1) {
    act(() => dispatch(AlarmsListActions.addAlarmToList([sampleAlarm(id)])));
    await act(() => jest.advanceTimersByTimeAsync(100));
  }
  expect(dispatched.filter(isReload)).toHaveLength(1);
});

it('reads once for several requests', async () => {
  const { asked } = open();
  refresh();
  refresh();
  expect(await asked()).toEqual(['load active_alarms']);
});

it('asks again when the role arrives late, and keeps the filters of a link', async () => {
  const { asked, dispatch, state } = open();
  await asked();
  act(() => dispatch(AlarmsListActions.modifyAlarmFilter('deviceIds', [5])));
  act(() => dispatch(UserSelfActions.fetchSelfSuccess({ role: { name: 'Super Admin' } } as never)));
  expect(await asked()).toEqual(['load active_alarms']);
  expect(selectAlarmList(state())).toMatchObject({ isUserSuperAdmin: true, alarmFilters: { deviceIds: [5] } });
});

it('leaves nothing behind', async () => {
  const { asked, state, unmount } = open();
  await asked();
  unmount();
  expect(selectAlarmList(state()).status).toBe('INIT');
});
