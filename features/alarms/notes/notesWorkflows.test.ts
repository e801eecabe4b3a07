/*
 * Runs the notes workflow with its real reducer against a pretend cloud and checks what ends up in
 * the chat. The tests cover reading, leaving an alarm while answers are under way, repeated
 * sending, and uploading a file after its note. Each one sets up the cloud's answers, sends
 * actions through the helpers of start, waits for the workflow and then looks at the state, toasts
 * or requests.
 */
import { removeToast } from '@/core/feedback/toasts';
import type { StoreAction } from '@/core/reducer';
import { files } from '@/core/phone/files';
import { fakeCloud } from '@/test/fakeCloud';
import { quieten } from '@/test/quietConsole';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { sampleAlarm } from '../testing/sampleAlarm';
import { AlarmNotesActions, type OutgoingNote } from './actions';
import { alarmNotesReducer, type AlarmNotesState } from './reducer';
import { watchAlarmNotesSaga } from '../store';

quieten('warn', 'info', 'error');

/**
 * Holds just the slice under test, at the path features.alarmNotes from which the tests read it.
 */
type Root = { features: { alarmNotes: AlarmNotesState } };
const reducer = (state: Root | undefined, action: StoreAction): Root => ({
  features: { alarmNotes: alarmNotesReducer(state?.features.alarmNotes, action) },
});

const notesOf = (id: number) => `orgs/acme/alarm_notes/${id}` as const;
const cloudNote = (content: string, timestamp = 50) => ({
  content,
  note_type: 'text',
  user_id: 'me',
  user_name: 'Ada',
  timestamp,
});

/** An alarm of which everything can be read. */
const serve = (id: number, notes: object[], more: object = {}) => {
  // The status change and the alarm's state_modified_on below are both 7 seconds, with the same
  // status FIXED, so a closure finds Ben as its author.
  fakeCloud.answers(`GET ${notesOf(id)}`, () => notes);
  fakeCloud.answers(`GET orgs/acme/device_alarms/${id}/state_severity_timeline`, {
    state: [{ timestamp: 7, name: 'Ben', previous_state: 'NEW', current_state: 'FIXED' }],
    severity: [],
  });
  fakeCloud.answers(`GET orgs/acme/device_alarms?alarm_ids=${id}&states=NEW,ACK,IN_PROGRESS,FIXED,FALSE,REVIEW`, {
    results: [sampleAlarm(id, { status: 'FIXED', state_modified_on: 7, closed_reason: 'Oil', ...more })],
  });
};

const start = () => {
  const flow = startWorkflow(watchAlarmNotesSaga, { reducer });
  // The active phase is the default, so the closed_reason that every served alarm has stays out of
  // the chat unless a test asks for the historical one.
  const open = (alarmId: number, selectedAlarmPhase: 'active_alarms' | 'historical_alarms' = 'active_alarms') =>
    flow.send(AlarmNotesActions.fetchAlarmNotes({ slug: 'acme', alarmId, currentUserId: 'me', selectedAlarmPhase }));
  const send = (more: Partial<OutgoingNote> = {}) =>
    flow.send(
      AlarmNotesActions.sendAlarmNote({
        slug: 'acme',
        alarmId: 1,
        currentUserId: 'me',
        currentUserName: 'Ada',
        text: 'Hello',
        timestamp: 99,
        ...more,
      }),
    );
  // Read anew on each call, because the state is replaced as actions come in.
  const chat = () => flow.state.features.alarmNotes.chatState;
  return { flow, open, send, chat, texts: () => chat().messages.map(({ text }) => text) };
};

it('shows the closure of a solved alarm beside the event that closed it, both in milliseconds', async () => {
  serve(1, []);
  const { flow, open, chat } = start();
  // Only the historical phase brings the closure. It ties with its event at 7000 and is listed
  // first.
  open(1, 'historical_alarms');
  await flow.actions();
  expect(chat().messages.map(({ user, createdAt }) => [user.name, createdAt])).toEqual([
    ['Ben (Description of Closure) - FIXED', 7000],
    ['', 7000],
  ]);
});

it("never lets one alarm's answers into another one's chat", async () => {
  serve(1, [cloudNote('of one')]);
  fakeCloud.answers(`POST ${notesOf(1)}`, {});
  const { flow, open, send, chat } = start();
  open(1);
  // The reset comes before the answers for alarm 1 are waited for; they must then change nothing.
  flow.send(AlarmNotesActions.resetAlarmNotes());
  await flow.actions();
  expect(chat()).toEqual({ latestStatus: 'INIT', messages: [] });
  open(1);
  await flow.actions();
  send();
  // Now a sent note is under way when the chat is left, and its outcome must not reach alarm 2
  // either.
  flow.send(AlarmNotesActions.resetAlarmNotes());
  open(2);
  await flow.actions();
  // The cloud has no answers for alarm 2, so its reading ends in ERROR. What matters is the empty
  // list: nothing of alarm 1 has slipped in.
  expect(chat()).toEqual({ latestStatus: 'ERROR', messages: [] });
});

it('tries a note four times, then gives it back', async () => {
  serve(1, []);
  fakeCloud.refuses(`POST ${notesOf(1)}`, 500, 'Out of order');
  const { flow, open, send, chat, texts } = start();
  open(1);
  await flow.actions();
  fakeCloud.requests();
  send();
  // The note is in the chat straight after sending, before any answer. It stands first although
  // its time 99 is far below the event's 7000, since a waiting note is put in front without
  // sorting. The empty object stands for that event.
  expect(chat()).toMatchObject({ latestStatus: 'REFRESHING', messages: [{ text: 'Hello', pending: true }, {}] });
  // Lets the pauses between the attempts go by, so that the last one has failed too.
  await flow.pass(1500);
  expect(toastTexts(await flow.actions())).toEqual([
    'Error while sending the alarm note: Out of order. Please try again.',
  ]);
  expect(fakeCloud.requests().filter(({ method }) => method === 'POST')).toHaveLength(4);
  // The failed note has left the chat, and only the status change remains.
  expect(texts()).toEqual(['Ben updated the state: NEW → FIXED']);
  // The timestamp is kept so that the same note can be sent again under its old identity.
  expect(flow.state.features.alarmNotes.unsentTimestamp).toBe(99);

  fakeCloud.answers(`POST ${notesOf(1)}`, {});
  // This time the cloud accepts the note, and the earlier error toast must be taken away.
  send();
  expect((await flow.actions()).map(({ type }) => type)).toContain(removeToast.type);
});

it('a note that arrived is not given back because it could not be read again', async () => {
  serve(1, []);
  fakeCloud.answers(`POST ${notesOf(1)}`, {});
  const { flow, open, send, chat } = start();
  open(1);
  await flow.actions();
  // Refused only after the chat has been opened, so the first reading succeeds and just the one
  // after sending fails.
  fakeCloud.refuses(`GET ${notesOf(1)}`, 500);
  send();
  expect(toastTexts(await flow.actions())).toEqual([]);
  // The note loses its waiting state and counts as sent, without having been read back.
  expect(chat()).toMatchObject({ latestStatus: 'SUCCESS', messages: [{ text: 'Hello', sent: true }, {}] });
  expect(flow.state.features.alarmNotes.unsentTimestamp).toBeUndefined();
});

// Status 204 lies in the successful range but still counts as a failed upload here, with a toast.
it.each([
  [200, []],
  [204, ['Something went wrong while uploading the attachment. Please try again.']],
])('uploads a file after its note; status %d', async (status, toasts) => {
  // The cloud's note has the timestamp 99 of the one sent later, so both count as the same note.
  serve(1, [cloudNote('a.pdf', 99)]);
  fakeCloud.answers(`POST ${notesOf(1)}`, { put_object_url: 'https://files.test/a' });
  jest.spyOn(files, 'readBlob').mockResolvedValue(new Blob(['x']));
  const cloudFetch = globalThis.fetch;
  const uploads: RequestInit[] = [];
  globalThis.fetch = (async (url: string, init: RequestInit) => {
    // Only the upload goes to the file address and is recorded; all other requests pass on to the
    // pretend cloud.
    if (!url.startsWith('https://files.test')) return cloudFetch(url, init);
    uploads.push(init);
    return new Response(null, { status });
  }) as typeof fetch;
  const { flow, open, send, texts } = start();
  open(1);
  await flow.actions();
  send({ text: 'a.pdf', fileData: { uri: 'file:a', mime: 'application/pdf' } });
  expect(toastTexts(await flow.actions())).toEqual(toasts);
  expect(uploads).toEqual([
    expect.objectContaining({
      method: 'PUT',
      headers: { 'Content-Type': 'application/pdf', 'Content-Disposition': 'attachment' },
    }),
  ]);
  // After a failed upload the note is gone from the chat, although the cloud had accepted its
  // text.
  expect(texts().includes('a.pdf')).toBe(status === 200);
});
