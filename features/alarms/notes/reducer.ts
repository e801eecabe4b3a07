import type { ChatMessage } from '@/components/kit/Chat/types';
import { reducerOf } from '@/core/reducer';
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
  on(AlarmNotesActions.fetchAlarmNotesFailure, state => withStatus(state, 'ERROR'));

  on(AlarmNotesActions.sendAlarmNote, (state, { payload }) => ({
    ...state,
    unsentTimestamp: undefined,
    chatState: {
      latestStatus: 'REFRESHING',
      messages: addAlarmNoteToChatMessagesOnSend(state.chatState.messages, payload),
    },
  }));
  on(AlarmNotesActions.refetchAlarmNotesAfterSend, (state, { refreshedAlarmNotes }) =>
    rebuilt({ ...state, alarmNotesData: refreshedAlarmNotes }),
  );
  on(AlarmNotesActions.sendAlarmNoteFailure, (state, { unsentTimestamp = state.unsentTimestamp }) => ({
    ...state,
    unsentTimestamp,
    chatState: {
      latestStatus: 'ERROR',
      // The unsent note leaves the list, because the user finds its text in the input again.
      messages: state.chatState.messages.filter(({ _id, pending }) => !pending || _id !== unsentTimestamp),
    },
  }));
  on(AlarmNotesActions.resetAlarmNotes, () => initial);
});
