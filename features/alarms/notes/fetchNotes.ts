/*
 * Reads what the chat of one alarm is made of and hands it to the store in a single action. Notes,
 * timeline and alarm details are fetched side by side; the analyst's words and the closure come
 * out of the details. Seconds are turned into milliseconds here, so that the chat can sort and
 * match times. Errors are thrown to the caller, and fetchNotesFailed reports the failure.
 */
import { all, call, put } from 'typed-redux-saga';
import { AlarmPhase, type AlarmRecord } from '@/core/records/alarm';
import { getAlarmDetails } from '@/features/diagnosis/public';
import { AlarmNotesActions, type AlarmNotesRequest } from './actions';
import { FetchAlarmNotes, FetchAlarmTimeline } from './requests';
import type { AlarmTimeline, DescriptionOfClosure } from './types';

const toMs = <T extends { timestamp: number }>(entries: readonly T[]): T[] =>
  entries.map(entry => ({ ...entry, timestamp: entry.timestamp * 1000 }));

/** Notes carry milliseconds; status and severity changes come in seconds. */
const inMilliseconds = ({ state, severity }: AlarmTimeline): AlarmTimeline => ({
  state: toMs(state),
  severity: toMs(severity),
});

/**
 * A closure needs a reason, a time and the historical phase; an active alarm shows none even if
 * the record still has a reason.
 */
const closureOf = (
  { closed_reason, state_modified_on, status }: AlarmRecord,
  { selectedAlarmPhase }: AlarmNotesRequest,
): DescriptionOfClosure | undefined =>
  closed_reason && state_modified_on && selectedAlarmPhase === AlarmPhase.HISTORICAL
    ? { closedReason: closed_reason, timestamp: state_modified_on * 1000, status }
    : undefined;

export function* fetchNotes({ payload }: ReturnType<typeof AlarmNotesActions.fetchAlarmNotes>) {
  const { slug, alarmId } = payload;
  // If one call fails, the whole reading fails, so the chat never shows a part as if it were
  // everything.
  const { notes, timeline, details } = yield* all({
    notes: call(FetchAlarmNotes.fetch, slug, alarmId),
    timeline: call(FetchAlarmTimeline.fetch, slug, alarmId),
    details: call(getAlarmDetails, { slug, alarmId }),
  });
  const [alarm] = details.results;
  // An empty result would leave the closure and analyst's words unknown, so it counts as a
  // failure.
  if (!alarm) throw new Error('Invalid alarm details received');
  yield* put(
    AlarmNotesActions.fetchAlarmNotesSuccess(
      notes,
      inMilliseconds(timeline),
      alarm.analyst_notes ?? undefined,
      closureOf(alarm, payload),
    ),
  );
}

export function* fetchNotesFailed() {
  yield* put(AlarmNotesActions.fetchAlarmNotesFailure());
}
