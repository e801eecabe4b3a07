// Sends a note, then its file. Whoever closes the chat meanwhile still gets the note sent, but no answer about it.
import { call, put } from 'typed-redux-saga';
import { serverMessage, toast } from '@/core/http';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { selectState } from '@/core/store';
import { formattedErrorMessage } from '@/core/utils/errors';
import { holdMediaCache, uriToBlob } from '@/core/documents/files';
import { selectAlarmNotes } from '../selectors';
import { AlarmNotesActions, type OutgoingNote } from './actions';
import { FetchAlarmNotes, PostAlarmNotes, uploadAlarmNoteFile } from './requests';

type Send = ReturnType<typeof AlarmNotesActions.sendAlarmNote>;

const uploadFailure = formattedErrorMessage('', 'something went wrong', 'uploading the attachment');

async function uploadFile(link: string | undefined, { uri, mime }: NonNullable<OutgoingNote['fileData']>) {
  if (!link) throw uploadFailure;
  const { status } = await uploadAlarmNoteFile(link, await uriToBlob(uri), mime);
  if (status !== 200) throw uploadFailure;
}

export function* sendNote({ payload }: Send) {
  const { slug, alarmId, text, fileData, currentUserId, timestamp } = payload;
  const type = fileData?.mime ?? 'text';
  // Whoever closes the chat now would clear the file away.
  const release = holdMediaCache();
  try {
    const answer = yield* call(PostAlarmNotes.post, slug, alarmId, text, type, currentUserId, timestamp);
    if (fileData) yield* call(uploadFile, answer.put_object_url, fileData);
  } finally {
    release();
  }
}

function* isStillOpen({ alarmId }: OutgoingNote) {
  return (yield* selectState(selectAlarmNotes)).alarmId === alarmId;
}

export function* sendNoteFailed(error: unknown, { payload }: Send) {
  const reason = typeof error === 'string' ? error : serverMessage(error);
  VTBugsnag.notify('Alarm note send failure', error);
  if (yield* isStillOpen(payload)) yield* put(AlarmNotesActions.sendAlarmNoteFailure(payload.timestamp));
  const message = formattedErrorMessage(reason, 'unknown error', 'sending the alarm note');
  return yield* put(toast({ title: 'Error', message, kind: 'error' }));
}

/** Sent or not, the cloud knows best what stands in the chat. */
export function* readNotesAgain({ payload }: Send) {
  if (!(yield* isStillOpen(payload))) return;
  try {
    const notes = yield* call(FetchAlarmNotes.fetch, payload.slug, payload.alarmId);
    if (yield* isStillOpen(payload)) yield* put(AlarmNotesActions.refetchAlarmNotesAfterSend(notes));
  } catch (error) {
    console.warn('The notes could not be read again', describeError(error));
    if (yield* isStillOpen(payload)) yield* put(AlarmNotesActions.sendAlarmNoteFailure());
  }
}
