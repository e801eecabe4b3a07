// What people write about an alarm, with pictures and documents.
import { storeFile } from '../core/files';
import { filledText, number, text } from '../core/fields';
import { signedLink } from '../core/signedLinks';
import { inWorld } from '../core/world';
import { memberByEmail, placeOf } from '../organisation/find';
import { drawMachine } from '../pictures/drawing';
import { makePdf } from '../portal/pdf';
import { type Alarm, isClosed } from './records';

type Note = {
  content: string;
  /** "text", or the type of the file that the content names. */
  note_type: string;
  user_id: string;
  user_name: string;
  /** The writer's own clock, in milliseconds. */
  timestamp: number;
};

const fileOf = ({ timestamp, content }: Note) => `alarm_notes/${timestamp}/${content}`;

/** Solved alarms of the sample world were talked about by two people. */
function sampleNotes(slug: string, alarm: Alarm): Note[] {
  if (!isClosed(alarm)) return [];
  const { organisation } = placeOf(slug);
  const writers = ['admin@acme.test', 'installer@acme.test']
    .map(email => memberByEmail(organisation, email))
    .filter(member => member !== undefined);
  const [first, second = first] = writers;
  if (!first || !second) return [];
  const by = ({ id, first_name, last_name }: typeof first, minutes: number, content: string, note_type = 'text') => ({
    content,
    note_type,
    user_id: id,
    user_name: `${first_name} ${last_name}`,
    timestamp: alarm.latest + minutes * 60_000,
  });
  const notes = [
    by(first, 4, 'Can you have a look at it today?'),
    by(second, 95, 'bearing.jpg', 'image/jpeg'),
    by(second, 97, 'The outer race is worn. I have ordered a new one.'),
    by(first, 130, 'Work order.pdf', 'application/pdf'),
  ];
  storeFile({ key: fileOf(notes[1]!), type: 'image/png', bytes: drawMachine(alarm.alarm_id) });
  storeFile({ key: fileOf(notes[3]!), type: 'application/pdf', bytes: makePdf('Work order') });
  return notes;
}

const notes = inWorld(() => new Map<number, Note[]>());

function notesOf(slug: string, alarm: Alarm): Note[] {
  const known = notes().get(alarm.alarm_id) ?? sampleNotes(slug, alarm);
  notes().set(alarm.alarm_id, known);
  return known;
}

export const listNotes = (slug: string, alarm: Alarm) =>
  notesOf(slug, alarm).map(note =>
    note.note_type === 'text' ? note : { ...note, get_object_url: signedLink('GET', fileOf(note)) },
  );

/** A client that heard no answer sends its note again: the same writer and time are the same note. */
export function addNote(slug: string, alarm: Alarm, email: string, body: unknown) {
  const member = memberByEmail(placeOf(slug).organisation, email);
  const note: Note = {
    content: filledText(body, 'content'),
    note_type: filledText(body, 'note_type'),
    user_id: text(body, 'user_id'),
    user_name: member ? `${member.first_name} ${member.last_name}` : email,
    timestamp: number(body, 'timestamp'),
  };
  const list = notesOf(slug, alarm);
  if (!list.some(known => known.user_id === note.user_id && known.timestamp === note.timestamp)) list.push(note);
  return note.note_type === 'text' ? {} : { put_object_url: signedLink('PUT', fileOf(note)) };
}
