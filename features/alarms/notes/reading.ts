// Reads all that stands in the chat of one alarm.
import { AlarmPhase, type AlarmRecord } from '@/core/records/alarm';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { question } from '@/core/sagas/cloud';
import { madeBy } from '@/core/sagas/operation';
import { getAlarmDetails } from '@/features/diagnosis/public';
import { AlarmNotesActions, type AlarmNotesRequest } from './actions';
import { FetchAlarmNotes, FetchAlarmTimeline } from './requests';
import type { AlarmTimeline, DescriptionOfClosure } from './types';

const { fetchAlarmNotes, fetchAlarmNotesSuccess, fetchAlarmNotesFailure, resetAlarmNotes } = AlarmNotesActions;

const toMs = <T extends { timestamp: number }>(entries: readonly T[]): T[] =>
  entries.map(entry => ({ ...entry, timestamp: entry.timestamp * 1000 }));

/** Notes carry milliseconds; status and severity changes come in seconds. */
const inMilliseconds = ({ state, severity }: AlarmTimeline): AlarmTimeline => ({
  state: toMs(state),
  severity: toMs(severity),
});

const closureOf = (
  { closed_reason, state_modified_on, status }: AlarmRecord,
  { selectedAlarmPhase }: AlarmNotesRequest,
): DescriptionOfClosure | undefined =>
  closed_reason && state_modified_on && selectedAlarmPhase === AlarmPhase.HISTORICAL
    ? { closedReason: closed_reason, timestamp: state_modified_on * 1000, status }
    : undefined;

const readAll = async ({ slug, alarmId }: AlarmNotesRequest) => {
  const [notes, timeline, details] = await Promise.all([
    FetchAlarmNotes.fetch(slug, alarmId),
    FetchAlarmTimeline.fetch(slug, alarmId),
    getAlarmDetails({ slug, alarmId }),
  ]);
  const [alarm] = details.results;
  if (!alarm) throw new Error('Invalid alarm details received');
  return { notes, timeline: inMilliseconds(timeline), alarm };
};

export const { watch: watchFetchAlarmNotesSaga } = question({
  asks: fetchAlarmNotes,
  answers: madeBy(
    fetchAlarmNotesSuccess,
    (
      { notes, timeline, alarm }: Awaited<ReturnType<typeof readAll>>,
      { payload }: ReturnType<typeof fetchAlarmNotes>,
    ) => fetchAlarmNotesSuccess(notes, timeline, alarm.analyst_notes ?? undefined, closureOf(alarm, payload)),
  ),
  fails: fetchAlarmNotesFailure,
  forgets: resetAlarmNotes,
  send: ({ payload }) => readAll(payload),
  tells: reasonOf,
});
