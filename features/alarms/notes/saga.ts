import { all, call, takeEvery, takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { AlarmNotesActions } from './actions';
import { fetchNotes, fetchNotesFailed } from './fetchNotes';
import { readNotesAgain, sendNote, sendNoteFailed } from './sendNote';

export function* watchFetchAlarmNotesSaga() {
  const { fetchAlarmNotes, resetAlarmNotes } = AlarmNotesActions;
  const options = { showAPIErrorToast: true, outdatedBy: [resetAlarmNotes.type], onError: fetchNotesFailed };
  yield* takeLatest(fetchAlarmNotes.type, safeSaga(fetchNotes, options));
}

export function* watchSendAlarmNoteSaga() {
  yield* takeEvery(
    AlarmNotesActions.sendAlarmNote.type,
    safeSaga(sendNote, { onError: sendNoteFailed, cleanup: readNotesAgain }),
  );
}

export function* watchAlarmNotesSaga() {
  yield* all([call(watchFetchAlarmNotesSaga), call(watchSendAlarmNoteSaga)]);
}
