// Sends a note, then its file. Whoever closes the chat meanwhile still gets the note sent.
import { holdMediaCache, uriToBlob } from '@/core/documents/files';
import { serverMessage } from '@/core/utils/serverMessage';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { change } from '@/core/sagas/cloud';
import { formattedErrorMessage } from '@/core/utils/errors';
import { AlarmNotesActions, type OutgoingNote } from './actions';
import { FetchAlarmNotes, PostAlarmNotes, uploadAlarmNoteFile } from './requests';

const uploadFailure = formattedErrorMessage('', 'something went wrong', 'uploading the attachment');

const uploadFile = async (link: string | undefined, { uri, mime }: NonNullable<OutgoingNote['fileData']>) => {
  if (!link) throw uploadFailure;
  const { status } = await uploadAlarmNoteFile(link, await uriToBlob(uri), mime);
  if (status !== 200) throw uploadFailure;
};

const deliver = async ({ slug, alarmId, text, fileData, currentUserId, timestamp }: OutgoingNote) => {
  // Whoever closes the chat now would clear the file away.
  const release = holdMediaCache();
  try {
    const type = fileData?.mime ?? 'text';
    const link = await PostAlarmNotes.post(slug, alarmId, text, type, currentUserId, timestamp);
    if (fileData) await uploadFile(link, fileData);
  } catch (error) {
    VTBugsnag.notify('Alarm note send failure', error);
    throw error;
  } finally {
    release();
  }
};

export const { watch: watchSendAlarmNoteSaga } = change({
  asks: AlarmNotesActions.sendAlarmNote,
  answers: AlarmNotesActions.refetchAlarmNotesAfterSend,
  fails: AlarmNotesActions.sendAlarmNoteFailure,
  send: async ({ payload }) => {
    await deliver(payload);
    return FetchAlarmNotes.fetch(payload.slug, payload.alarmId).catch(() => undefined);
  },
  // The failure of an upload is a whole text already.
  tells: error =>
    typeof error === 'string'
      ? error
      : formattedErrorMessage(serverMessage(error), 'unknown error', 'sending the alarm note'),
});
