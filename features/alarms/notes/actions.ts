import type { AlarmPhase } from '@/core/records/alarm';
import { action } from '@/core/sagas/operation';
import type { AlarmNoteRecord, AlarmTimeline, DescriptionOfClosure } from './types';

export interface AlarmNotesRequest {
  slug: string;
  alarmId: number;
  currentUserId: string;
  selectedAlarmPhase: AlarmPhase;
}

export interface OutgoingNote {
  slug: string;
  alarmId: number;
  currentUserId: string;
  currentUserName: string;
  /** The text of the note, or the name of the file when it has one. */
  text: string;
  /** Milliseconds. With the writer it names the note, however often that is sent. */
  timestamp: number;
  fileData?: { uri: string; mime: string };
}

const notes = 'FEATURES/ALARMS/ALARM_NOTES';

export const AlarmNotesActions = {
  fetchAlarmNotes: action(`${notes}/FETCH_ALARM_NOTES`, (payload: AlarmNotesRequest) => ({ payload })),
  fetchAlarmNotesSuccess: action(
    `${notes}/FETCH_ALARM_NOTES/SUCCESS`,
    (
      alarmNotes: readonly AlarmNoteRecord[],
      alarmTimeline: AlarmTimeline,
      analystNotes?: string,
      descriptionOfClosure?: DescriptionOfClosure,
    ) => ({ response: { alarmNotes, alarmTimeline, analystNotes, descriptionOfClosure } }),
  ),
  fetchAlarmNotesFailure: action(`${notes}/FETCH_ALARM_NOTES/FAILURE`),
  sendAlarmNote: action(`${notes}/SEND_ALARM_NOTE`, (payload: OutgoingNote) => ({ payload })),
  refetchAlarmNotesAfterSend: action(
    `${notes}/SEND_ALARM_NOTE/REFETCH_AFTER_SEND`,
    /** No notes when they could not be read again: the sent one has arrived all the same. */
    (refreshedAlarmNotes: readonly AlarmNoteRecord[] | undefined, { payload: note }: { payload: OutgoingNote }) => ({
      refreshedAlarmNotes,
      note,
    }),
  ),
  sendAlarmNoteFailure: action(
    `${notes}/SEND_ALARM_NOTE/FAILURE`,
    (_reason: string, { payload: note }: { payload: OutgoingNote }) => ({ note }),
  ),
  resetAlarmNotes: action(`${notes}/RESET`),
};
