/*
 * Checks how the parts of an alarm's history become chat messages. One test mixes every source and
 * compares the whole order, one covers a closure without a known author, and a table goes through
 * the forms a single note can take. All call the same pure function, so no store or cloud is
 * needed.
 */
import { getAlarmNotesChatMessages } from './chatModel';
import type { AlarmNoteRecord, AlarmTimeline, DescriptionOfClosure } from './types';

const quiet: AlarmTimeline = { state: [], severity: [] };
/**
 * The space after the name is there to show that names are trimmed.
 */
const note = (timestamp: number, more: Partial<AlarmNoteRecord> = {}): AlarmNoteRecord => ({
  content: 'Seen',
  note_type: 'text',
  user_id: 'me',
  user_name: 'Ada ',
  timestamp,
  ...more,
});

it('puts everything that was said and done into one order', () => {
  const timeline: AlarmTimeline = {
    state: [
      { timestamp: 1000, current_state: 'NEW' },
      { timestamp: 5000, name: 'Ben ', previous_state: 'NEW', current_state: 'FIXED' },
      { timestamp: 4000, previous_state: 'NEW', current_state: 'ACK' },
    ],
    severity: [
      { timestamp: 1000, current_level: 'ALERT_FATAL' },
      { timestamp: 2000, previous_level: 'ALERT_FATAL', current_level: 'ALERT_LOW' },
    ],
  };
  const closure: DescriptionOfClosure = { closedReason: 'New bearing', timestamp: 5000, status: 'FIXED' };
  // At 5000 the closure and Ben's event tie, and the closure stays first because it enters the
  // list earlier. The state entry at 1000 has no previous state and is dropped, so the creation is
  // told once, by the severity. The analyst's words have time 0 and come last.
  const messages = getAlarmNotesChatMessages([note(3000)], timeline, 'Known fault', closure, 'me');
  expect(messages.map(({ text, user }) => [user.name, text])).toEqual([
    ['Ben (Description of Closure) - FIXED', 'New bearing'],
    ['', 'Ben updated the state: NEW → FIXED'],
    ['', 'Unknown User updated the state: NEW → ACK'],
    ['Ada', 'Seen'],
    ['', 'Alarm severity elevated from Critical to ALERT_LOW'],
    ['', 'System created alarm with severity Critical'],
    ['Analyst Notes', 'Known fault'],
  ]);
});

it('names the system where nobody is known to have closed the alarm', () => {
  // The timeline is empty, so no entry matches the closure's time and status.
  const closure: DescriptionOfClosure = { closedReason: 'x', timestamp: 5, status: 'FALSE' };
  expect(getAlarmNotesChatMessages([], quiet, undefined, closure, 'me')[0]?.user.name).toBe(
    'System (Description of Closure) - FALSE',
  );
});

// Each row overrides parts of the standard note. An explicit undefined also overrides, so the
// third row really has no writer's id and falls back on the trimmed name.
it.each<[string, Partial<AlarmNoteRecord>, object]>([
  ['an own text', {}, { text: 'Seen', sent: true }],
  ["somebody else's", { user_id: 'ben' }, { user: { _id: 'ben', name: 'Ada' } }],
  ['one without a writer', { user_id: undefined }, { user: { _id: 'Ada', name: 'Ada' } }],
  [
    'a picture',
    { note_type: 'image/png', content: 'a.png', get_object_url: 'u' },
    { text: '', imageData: { url: 'u' } },
  ],
  [
    'a document',
    { note_type: 'application/pdf', content: 'a.pdf', get_object_url: 'u' },
    { text: 'a.pdf', pdfData: { downloadLink: 'u', downloadFileName: 'a.pdf' } },
  ],
])('reads %s', (_, more, expected) => {
  const [message] = getAlarmNotesChatMessages([note(1, more)], quiet, undefined, undefined, 'me');
  expect(message).toMatchObject(expected);
  // Only the user's own notes have the mark that says "sent".
  expect(message?.sent ?? false).toBe(!('user_id' in more));
});
