import type { StoreAction } from '@/core/reducer';
import { sampleAlarm } from '../testing/sampleAlarm';
import { AlarmsListActions as Actions } from './actions';
import { alarmsListReducer } from './reducer';

const fetching = (more: object = {}) =>
  Actions.fetchAlarmsList({
    slug: 'acme',
    alarmType: 'ASSET',
    phase: 'active_alarms',
    alarmStatusTypes: [],
    apiAlarmSeverityType: [],
    isUserSuperAdmin: false,
    isRefreshFetch: false,
    ...more,
  });
const received = (...results: ReturnType<typeof sampleAlarm>[]) =>
  Actions.fetchAlarmsListSuccess(
    { results },
    { phase: 'active_alarms', alarmStatusTypes: [], apiAlarmSeverityType: [] },
  );

const run = (...actions: StoreAction[]) =>
  actions.reduce(alarmsListReducer, alarmsListReducer(undefined, { type: '@@start' }));
const shown = (...actions: StoreAction[]) => run(...actions).filteredAlarmList.map(({ alarm_id }) => alarm_id);

const three = received(sampleAlarm(1, { latest: 10 }), sampleAlarm(2, { latest: 30 }), sampleAlarm(3, { latest: 20 }));
// The cloud tells changes in seconds, all other times in milliseconds.
const solved = [
  sampleAlarm(7, { status: 'FIXED', latest: 10, state_modified_on: 500 }),
  sampleAlarm(8, { status: 'FALSE', latest: 400_000, state_modified_on: null }),
  sampleAlarm(9, { status: 'FIXED', latest: 20, state_modified_on: 300 }),
];

it.each<[string, StoreAction[], number[]]>([
  ['newest first', [three], [2, 3, 1]],
  [
    'oldest first, also after news',
    [three, Actions.sortAlarmsList('asc'), Actions.updateAlarmInList([sampleAlarm(3, { latest: 5 })])],
    [3, 1, 2],
  ],
  ['what is held while it is read again', [three, fetching({ isRefreshFetch: true })], [2, 3, 1]],
  ['nothing of the former list after a new fetch', [three, fetching()], []],
  ['no unknown alarm, which may be of the other kind', [three, Actions.addAlarmToList([sampleAlarm(9)])], [2, 3, 1]],
  ['no deleted alarm', [three, Actions.deleteAlarmFromList([sampleAlarm(2, { status: 'ACK' })])], [3, 1]],
  [
    'no closed alarm among the open',
    [three, Actions.deleteAlarmFromList([sampleAlarm(2, { status: 'FIXED' })])],
    [3, 1],
  ],
  [
    'a closed alarm in the history',
    [
      three,
      Actions.deleteAlarmFromList([sampleAlarm(2, { status: 'FIXED' })]),
      Actions.changeAlarmPhase('historical_alarms'),
    ],
    [2],
  ],
  ['the history by its last change', [received(...solved), Actions.changeAlarmPhase('historical_alarms')], [7, 8, 9]],
  ['changed filters only when applied', [three, Actions.modifyAlarmFilter('ids', [1])], [2, 3, 1]],
  ['applied filters', [three, Actions.modifyAlarmFilter('ids', [1]), Actions.alarmListApplyFilter()], [1]],
  [
    'any status again after a change of phase',
    [three, Actions.modifyAlarmFilter('statuses', ['ACK']), Actions.changeAlarmPhase('active_alarms')],
    [2, 3, 1],
  ],
])('shows %s', (_, actions, expected) => expect(shown(...actions)).toEqual(expected));

it('selects single alarms and all that are shown', () => {
  const select = (change: Parameters<typeof Actions.toggleAlarmSelection>[0]) => Actions.toggleAlarmSelection(change);
  const selected = (...actions: StoreAction[]) => [...run(three, ...actions).selectedAlarmIds];
  expect(selected(select({ alarmId: 1 }), select({ alarmId: 3 }), select({ alarmId: 1 }))).toEqual([3]);
  expect(selected(select({ allChecked: true }), select({ alarmId: 3 }))).toEqual([2, 1]);
  // An alarm of a severity that is never listed must not be selected, or it would be exported too.
  const unseen = [
    received(sampleAlarm(4, { severity: 'ALERT_LOW' })),
    Actions.resetAlarmListAllFilters('clear_all_filters'),
  ];
  expect(selected(...unseen, select({ allChecked: true }))).toEqual([2, 3, 1]);
  expect(selected(select({ allChecked: true }), Actions.alarmListApplyFilter())).toEqual([]);
  expect(selected(select({ allChecked: true }), Actions.resetAlarmListAllFilters('clear_all_filters'))).toHaveLength(3);
});

it('keeps the search text when filters are cleared, and drops it with the defaults', () => {
  const named = [Actions.modifyAlarmFilter('name', 'x'), Actions.setRedirectionFeatureName('GenAI Bot')];
  const cleared = run(...named, Actions.resetAlarmListAllFilters('clear_all_filters'));
  expect(cleared).toMatchObject({ alarmFilters: { name: 'x', severities: [] }, redirectionFeatureName: undefined });
  const usual = run(...named, Actions.resetAlarmListAllFilters('default_filters')).alarmFilters;
  expect(usual).toMatchObject({ name: '', severities: ['ALERT_FATAL', 'ALERT_ERROR'] });
});

it.each<[string, StoreAction[], string[]]>([
  ['an open alarm', [three, Actions.addAlarmToList([sampleAlarm(9)])], ['active_alarms']],
  ['one that is read by then', [three, Actions.addAlarmToList([sampleAlarm(9)]), received(sampleAlarm(9))], []],
  ['one that is held', [three, Actions.updateAlarmInList([sampleAlarm(1)])], []],
  ['one that is never listed', [three, Actions.addAlarmToList([sampleAlarm(9, { severity: 'ALERT_LOW' })])], []],
  [
    'one in review, which only super admins see',
    [three, Actions.addAlarmToList([sampleAlarm(9, { status: 'REVIEW' })])],
    [],
  ],
  [
    'a closed one, whose phase nobody has read',
    [three, Actions.deleteAlarmFromList([sampleAlarm(9, { status: 'FIXED' })])],
    [],
  ],
])('after news of %s the list is read again for %j', (_, actions, phases) =>
  expect(run(...actions).outdated).toEqual(phases),
);
