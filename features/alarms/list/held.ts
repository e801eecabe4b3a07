// Keeps the one list of all alarms that have arrived: joined by id, in order.
import { AlarmPhase, type AlarmRecord, defaultAlarmStateFilters } from '@/core/records/alarm';
import type { AlarmQuestion, SortOrder } from './actions';

/** What arrives replaces what is held; of two arriving records of one alarm the first counts. */
export const mergeAlarms = (incoming: readonly AlarmRecord[], held: readonly AlarmRecord[]): AlarmRecord[] => {
  const byId = new Map<number, AlarmRecord>();
  for (const list of [incoming, held]) {
    for (const alarm of list) if (!byId.has(alarm.alarm_id)) byId.set(alarm.alarm_id, alarm);
  }
  return [...byId.values()];
};

/** Merges an answer into the list. Alarms that fit the question but are missing from the answer are removed. */
export const takeAnswer = (
  answer: readonly AlarmRecord[],
  held: readonly AlarmRecord[],
  { alarmStatusTypes, apiAlarmSeverityType }: AlarmQuestion,
): AlarmRecord[] => {
  const isAskedFor = ({ status, severity }: AlarmRecord) =>
    alarmStatusTypes.includes(status) && apiAlarmSeverityType.includes(severity);
  return mergeAlarms(
    answer,
    held.filter(alarm => !isAskedFor(alarm)),
  );
};

/** A closed alarm is taken from the open ones only; it stays in the history. */
export const removeAlarms = (deleted: readonly AlarmRecord[], held: readonly AlarmRecord[]): AlarmRecord[] => {
  const isClosed = ({ status }: AlarmRecord) => defaultAlarmStateFilters.historical_alarms.includes(status);
  const gone = new Set(deleted.filter(alarm => !isClosed(alarm)).map(({ alarm_id }) => alarm_id));
  const left = held.filter(({ alarm_id }) => !gone.has(alarm_id));
  return mergeAlarms(deleted.filter(isClosed), left);
};

/** In milliseconds: the history mixes alarms with and without a change of status. */
const keyOf = (phase: AlarmPhase) =>
  phase === AlarmPhase.ACTIVE
    ? ({ latest }: AlarmRecord) => latest ?? 0
    : ({ state_modified_on: changed, latest }: AlarmRecord) => (changed == null ? (latest ?? 0) : changed * 1000);

export const sortAlarms = (alarms: readonly AlarmRecord[], phase: AlarmPhase, order: SortOrder): AlarmRecord[] => {
  const key = keyOf(phase);
  const direction = order === 'desc' ? 1 : -1;
  return [...alarms].sort((a, b) => direction * (key(b) - key(a)));
};
