import type { ChatMessage } from '@/components/kit/Chat/types';
import { reducerOf } from '@/core/reducer';
import { organisationLeft } from '@/core/sagas/resetTypes';
import { AlarmNotesActions } from './actions';
import { addAlarmNoteToChatMessagesOnSend, getAlarmNotesChatMessages } from './chatModel';
import type { AlarmNoteRecord, AlarmTimeline, DescriptionOfClosure } from './types';

export interface AlarmNotesState {
  chatState: {
    latestStatus: 'INIT' | 'PROGRESS' | 'REFRESHING' | 'SUCCESS' | 'ERROR';
    /** Newest first. */
    messages: readonly ChatMessage[];
  };
  alarmNotesData: readonly AlarmNoteRecord[];
  alarmTimelineData: AlarmTimeline;
  analystNotes?: string;
  descriptionOfClosure?: DescriptionOfClosure;
  currentUserId: string;
  /** Whose chat is open. */
  alarmId?: number;
  /** The note that couldn't be sent. */
  unsentTimestamp?: number;
}

const initial: AlarmNotesState = {
  chatState: { latestStatus: 'INIT', messages: [] },
  alarmNotesData: [],
  alarmTimelineData: { state: [], severity: [] },
  currentUserId: '',
};

const withStatus = (
  state: AlarmNotesState,
  latestStatus: AlarmNotesState['chatState']['latestStatus'],
): AlarmNotesState => ({ ...state, chatState: { ...state.chatState, latestStatus } });

const rebuilt = (state: AlarmNotesState): AlarmNotesState => ({
  ...state,
  chatState: {
    latestStatus: 'SUCCESS',
    messages: getAlarmNotesChatMessages(
      state.alarmNotesData,
      state.alarmTimelineData,
      state.analystNotes,
      state.descriptionOfClosure,
      state.currentUserId,
    ),
  },
});

export const alarmNotesReducer = reducerOf(initial, on => {
  on(AlarmNotesActions.fetchAlarmNotes, (state, { payload: { alarmId, currentUserId } }) => ({
    ...withStatus(state, 'PROGRESS'),
    alarmId,
    currentUserId,
    analystNotes: undefined,
    descriptionOfClosure: undefined,
  }));
  on(AlarmNotesActions.fetchAlarmNotesSuccess, (state, { response }) =>
    rebuilt({
      ...state,
      alarmNotesData: response.alarmNotes,
      alarmTimelineData: response.alarmTimeline ?? state.alarmTimelineData,
      analystNotes: response.analystNotes ?? state.analystNotes,
      descriptionOfClosure: response.descriptionOfClosure ?? state.descriptionOfClosure,
    }),
  );
  // What was only read again stays on screen.
  on(AlarmNotesActions.fetchAlarmNotesFailure, state =>
    state.chatState.latestStatus === 'SUCCESS' ? state : withStatus(state, 'ERROR'),
  );

  on(AlarmNotesActions.sendAlarmNote, (state, { payload }) => ({
    ...state,
    unsentTimestamp: undefined,
    chatState: {
      latestStatus: 'REFRESHING',
      messages: addAlarmNoteToChatMessagesOnSend(state.chatState.messages, payload),
    },
  }));
  // Another chat may be open by the time a note has been sent.
  on(AlarmNotesActions.refetchAlarmNotesAfterSend, (state, { refreshedAlarmNotes, note }) => {
    if (state.alarmId !== note.alarmId) return state;
    if (refreshedAlarmNotes) return rebuilt({ ...state, alarmNotesData: refreshedAlarmNotes });
    const messages = state.chatState.messages.map(message =>
      message._id === note.timestamp ? { ...message, pending: undefined, sent: true } : message,
    );
    return { ...state, chatState: { latestStatus: 'SUCCESS', messages } };
  });
  on(AlarmNotesActions.sendAlarmNoteFailure, (state, { note: { alarmId, timestamp } }) => {
    if (state.alarmId !== alarmId) return state;
    // The unsent note leaves the list, because the user finds its text in the input again.
    const messages = state.chatState.messages.filter(({ _id, pending }) => !pending || _id !== timestamp);
    return { ...state, unsentTimestamp: timestamp, chatState: { latestStatus: 'ERROR', messages } };
  });
  on([AlarmNotesActions.resetAlarmNotes, organisationLeft], () => initial);
});
