// What narrows the alarm list, and the rules by which it does. Everything here happens on the phone.
import {
  type AlarmPhase,
  type AlarmRecord,
  isShownSeverity,
  statusesOfPhase,
  systemUserName,
} from '@/core/records/alarm';
import { defaultTimeStampRange } from '@/core/utils/dates';

export interface AlarmFilters {
  severities: readonly string[];
  /** Empty stands for all statuses of the phase. */
  statuses: readonly string[];
  modifiedByUserNames: readonly string[];
  subOrgUUIDs: readonly string[];
  deviceIds: readonly number[];
  occurredGreaterThanCount: number;
  /** Milliseconds; the end itself is outside. */
  tsRange: { startTS: number; endTS: number };
  name: string;
  ids: readonly number[];
}

type AlarmFilterKey = keyof AlarmFilters;

/** One key with a value that fits it. */
export type AlarmFilterChange = { [K in AlarmFilterKey]: [filterKey: K, filterValue: AlarmFilters[K]] }[AlarmFilterKey];

export const allClearedAlarmFiltersValue: AlarmFilters = {
  severities: [],
  statuses: [],
  modifiedByUserNames: [],
  subOrgUUIDs: [],
  deviceIds: [],
  occurredGreaterThanCount: 0,
  tsRange: defaultTimeStampRange,
  name: '',
  ids: [],
};

export const defaultAlarmFiltersValue: AlarmFilters = {
  ...allClearedAlarmFiltersValue,
  severities: ['ALERT_FATAL', 'ALERT_ERROR'],
};

export const alarmFiltersAlarmKeyMap = {
  severities: 'severity',
  statuses: 'status',
  modifiedByUserNames: 'state_modified_by_user_name',
  subOrgUUIDs: 'suborg_uuid',
  deviceIds: 'device_ids',
  occurredGreaterThanCount: 'occurrence_count',
  tsRange: 'latest',
  name: 'name',
  ids: 'alarm_id',
} as const satisfies Record<AlarmFilterKey, keyof AlarmRecord>;

/** Set by other features only; no field of the filter screen shows them. */
export const uiLessAlarmFilterKeys = ['ids'] as const satisfies readonly AlarmFilterKey[];

export const isUILessAlarmFiltersApplied = (filters: AlarmFilters): boolean =>
  uiLessAlarmFilterKeys.some(key => filters[key].length > 0);

type ListedKey = Exclude<AlarmFilterKey, 'occurredGreaterThanCount' | 'tsRange'>;
type Test = (alarm: AlarmRecord) => boolean;

const nameContains = (text: string): Test => {
  const wanted = text.toLowerCase();
  return ({ name }) => typeof name === 'string' && name.toLowerCase().includes(wanted);
};

const testFor = (key: ListedKey, values: string | readonly unknown[], mode: 'includes' | 'subset'): Test => {
  if (typeof values === 'string') return nameContains(values);
  // A group may name thousands of sensors.
  const wanted = new Set<unknown>(values);
  const field = alarmFiltersAlarmKeyMap[key];
  if (mode === 'subset') {
    return ({ [field]: entries }) =>
      Array.isArray(entries) && entries.some(entry => Boolean(entry) && wanted.has(entry));
  }
  if (key === 'modifiedByUserNames') return alarm => wanted.has(alarm.state_modified_by_user_name ?? systemUserName);
  return ({ [field]: value }) => value !== null && value !== undefined && wanted.has(value);
};

/** Keeps the alarms that fit one key of the filters; an empty value keeps all. */
export const filterAlarmsByProperty = (
  alarms: readonly AlarmRecord[],
  filterKey: ListedKey,
  values: string | readonly unknown[],
  mode: 'includes' | 'subset' = 'includes',
): readonly AlarmRecord[] => (values.length === 0 ? alarms : alarms.filter(testFor(filterKey, values, mode)));

interface FilterView {
  alarmFilters: AlarmFilters;
  selectedAlarmPhase: AlarmPhase;
  isUserSuperAdmin: boolean;
}

const listedKeys: readonly ListedKey[] = [
  'severities',
  'statuses',
  'modifiedByUserNames',
  'subOrgUUIDs',
  'deviceIds',
  'name',
  'ids',
];

/** The alarms that have a row, in their order: those that pass every filter, and no severity that is never shown. */
export const getFilteredAlarmList = (
  alarms: readonly AlarmRecord[],
  { alarmFilters: filters, selectedAlarmPhase: phase, isUserSuperAdmin }: FilterView,
): AlarmRecord[] => {
  const valuesOf = (key: ListedKey) =>
    key === 'statuses' && filters.statuses.length === 0 ? statusesOfPhase(phase, isUserSuperAdmin) : filters[key];
  const found = listedKeys.reduce(
    (left, key) => filterAlarmsByProperty(left, key, valuesOf(key), key === 'deviceIds' ? 'subset' : 'includes'),
    alarms,
  );
  const { occurredGreaterThanCount: least, tsRange } = filters;
  return found.filter(
    ({ severity, occurrence_count: count, latest }) =>
      isShownSeverity(severity) &&
      (least === 0 || (count ?? 0) > least) &&
      tsRange.startTS <= latest &&
      latest < tsRange.endTS,
  );
};
