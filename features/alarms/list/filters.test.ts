import type { AlarmRecord } from '@/core/records/alarm';
import { sampleAlarm } from '../testing/sampleAlarm';
import {
  type AlarmFilters,
  allClearedAlarmFiltersValue,
  getFilteredAlarmList,
  isUILessAlarmFiltersApplied,
} from './filters';

const alarms: AlarmRecord[] = [
  sampleAlarm(1, { status: 'REVIEW', latest: 10, suborg_uuid: null }),
  sampleAlarm(2, { name: 'PUMP bearing', severity: 'ALERT_WARNING', occurrence_count: 4, latest: 20 }),
  sampleAlarm(3, { status: 'ACK', state_modified_by_user_name: 'Ada', occurrence_count: 3, device_ids: [null, 5] }),
  sampleAlarm(4, { status: 'IN_PROGRESS', state_modified_by_user_name: null, device_ids: null as never }),
  sampleAlarm(5, { status: 'FIXED', state_modified_by_user_name: 'System' }),
];

const idsWith = (filters: Partial<AlarmFilters>, more: { isSuper?: boolean; isHistorical?: boolean } = {}) =>
  getFilteredAlarmList(alarms, {
    alarmFilters: { ...allClearedAlarmFiltersValue, ...filters },
    selectedAlarmPhase: more.isHistorical ? 'historical_alarms' : 'active_alarms',
    isUserSuperAdmin: more.isSuper ?? false,
  }).map(({ alarm_id }) => alarm_id);

it.each<[string, Partial<AlarmFilters>, number[]]>([
  ['nothing keeps the open ones', {}, [2, 3, 4]],
  ['a status replaces those of the phase', { statuses: ['FIXED'] }, [5]],
  ['a severity', { severities: ['ALERT_WARNING'] }, [2]],
  ['a name, in any case', { name: 'pump' }, [2]],
  ['the system, where nobody is named', { modifiedByUserNames: ['System'] }, [2, 4]],
  ['a user', { modifiedByUserNames: ['Ada'] }, [3]],
  ['a sensor among gaps', { deviceIds: [5] }, [3]],
  ['a group without sensors', { deviceIds: [0] }, []],
  ['more than three occurrences', { occurredGreaterThanCount: 3 }, [2]],
  ['a time whose end is outside', { tsRange: { startTS: 20, endTS: 1000 } }, [2]],
  ['certain alarms', { ids: [4, 5] }, [4]],
])('filters by %s', (_, filters, expected) => expect(idsWith(filters)).toEqual(expected));

it('shows alarms in review to super admins, and nobody open ones among the solved', () => {
  expect(idsWith({}, { isSuper: true })).toEqual([1, 2, 3, 4]);
  expect(idsWith({ subOrgUUIDs: ['main'] }, { isSuper: true })).toEqual([2, 3, 4]);
  expect(idsWith({}, { isSuper: true, isHistorical: true })).toEqual([5]);
});

it('knows filters that no field shows', () => {
  expect([[], [42]].map(ids => isUILessAlarmFiltersApplied({ ...allClearedAlarmFiltersValue, ids }))).toEqual([
    false,
    true,
  ]);
});
