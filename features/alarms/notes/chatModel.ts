// Turns notes, analyst's words, closure and events of one alarm into one chat, newest first.
import type { ChatMessage } from '@/components/kit/Chat/types';
import { severityTypeTextMap, systemUserName } from '@/core/records/alarm';
import type { OutgoingNote } from './actions';
import type { AlarmNoteRecord, AlarmTimeline, DescriptionOfClosure } from './types';

// Authors that are no person.
export const analystNotesUserId = -1;
export const descriptionOfClosureUserId = -2;
export const alarmEventUserId = -3;

const isPdf = (type?: string) => type === 'application/pdf';
/**
 * A note without a type is neither picture nor document, so it is shown as text.
 */
const isImage = (type?: string) => type?.startsWith('image') ?? false;

/**
 * Time 0 places the analyst's words below everything else, as the chat runs from newest to oldest.
 */
const analystMessage = (text: string): ChatMessage => ({
  _id: 0,
  text,
  createdAt: 0,
  user: { _id: analystNotesUserId, name: 'Analyst Notes' },
  isCustom: true,
});

const closureMessage = (
  { closedReason, timestamp, status }: DescriptionOfClosure,
  { state }: AlarmTimeline,
): ChatMessage => {
  // The closure itself does not say who closed the alarm, so the person is taken from the status
  // change with the same time and status. This works only while both times are in the same unit: 7
  // seconds become 7000 on either side in fetchNotes.
  const closing = state.find(entry => entry.timestamp === timestamp && entry.current_state === status);
  // Without a matching entry, or when that entry has no name, the system counts as the closer.
  const closer = closing?.name?.trim() ?? systemUserName;
  return {
    _id: `doc_${timestamp}`,
    text: closedReason,
    createdAt: timestamp,
    user: { _id: descriptionOfClosureUserId, name: `${closer} (Description of Closure) - ${status}` },
    isCustom: true,
  };
};

/**
 * The timestamp serves as the id, just as it does for a waiting note, so a note keeps its identity
 * from sending to reading. A missing writer's id is replaced by the name. Keys for attachments and
 * the sent mark are left out when they do not apply, since spreading false or undefined adds
 * nothing.
 */
const noteMessage = (note: AlarmNoteRecord, currentUserId: string): ChatMessage => {
  const { content, note_type: type, user_id, timestamp, get_object_url: link } = note;
  const name = note.user_name.trim();
  return {
    _id: timestamp,
    createdAt: timestamp,
    text: isImage(type) ? '' : content,
    user: { _id: user_id ?? name, name },
    ...(isPdf(type) && { pdfData: { downloadLink: link, downloadFileName: content } }),
    ...(isImage(type) && link && { imageData: { url: link } }),
    ...(user_id === currentUserId && { sent: true }),
  };
};

const eventMessage = (timestamp: number, text: string): ChatMessage => ({
  _id: timestamp,
  createdAt: timestamp,
  text,
  user: { _id: alarmEventUserId, name: '' },
  isEvent: true,
});

/**
 * An entry needs both states to tell of a change. The first one, with only a current state, is
 * dropped; the creation of the alarm is told by severityEvents instead.
 */
const statusEvents = ({ state }: AlarmTimeline): ChatMessage[] =>
  state
    .filter(({ current_state, previous_state }) => current_state && previous_state)
    .map(({ timestamp, name, previous_state, current_state }) =>
      eventMessage(
        timestamp,
        `${name?.trim() ?? 'Unknown User'} updated the state: ${previous_state} → ${current_state}`,
      ),
    );

/** A low level has no words of its own. */
const levelText = (level: string) => severityTypeTextMap[level] ?? level;

/**
 * An entry without a previous level is the first one and tells of the creation.
 */
const severityEvents = ({ severity }: AlarmTimeline): ChatMessage[] =>
  severity.flatMap(({ timestamp, previous_level: before, current_level: now }) => {
    // Without a new level there is nothing to tell, and flatMap lets the empty array vanish.
    if (!now) return [];
    const text = before
      ? `Alarm severity elevated from ${levelText(before)} to ${levelText(now)}`
      : `System created alarm with severity ${levelText(now)}`;
    return [eventMessage(timestamp, text)];
  });

/**
 * All times must be in milliseconds by now. The sort is stable, so for equal times the order of
 * the parts below decides: a closure at 7000 stands before the status change at 7000 that belongs
 * to it. Sorting in place is harmless, as the array has just been built.
 */
export const getAlarmNotesChatMessages = (
  alarmNotes: readonly AlarmNoteRecord[],
  alarmTimeline: AlarmTimeline,
  analystNotes: string | undefined,
  descriptionOfClosure: DescriptionOfClosure | undefined,
  currentUserId: string,
): ChatMessage[] =>
  [
    ...(analystNotes ? [analystMessage(analystNotes)] : []),
    ...(descriptionOfClosure ? [closureMessage(descriptionOfClosure, alarmTimeline)] : []),
    ...alarmNotes.map(note => noteMessage(note, currentUserId)),
    ...statusEvents(alarmTimeline),
    ...severityEvents(alarmTimeline),
  ].sort((a, b) => Number(b.createdAt) - Number(a.createdAt));

/** The note stands in the chat at once, marked as waiting. */
export const addAlarmNoteToChatMessagesOnSend = (
  messages: readonly ChatMessage[],
  { timestamp, text, currentUserId, currentUserName, fileData }: OutgoingNote,
): ChatMessage[] => {
  // Until the cloud has the file, the attachment points to the one on the phone. The message goes
  // to the front without sorting, so a note sent again moves to the top even though it keeps its
  // first timestamp.
  const pending: ChatMessage = {
    _id: timestamp,
    createdAt: timestamp,
    text: isImage(fileData?.mime) ? '' : text,
    user: { _id: currentUserId, name: currentUserName },
    ...(fileData && isPdf(fileData.mime) && { pdfData: { downloadLink: fileData.uri, downloadFileName: text } }),
    ...(fileData && isImage(fileData.mime) && { imageData: { url: fileData.uri } }),
    pending: true,
  };
  // A note that is sent again takes the place of its failed self.
  return [pending, ...messages.filter(({ _id }) => _id !== timestamp)];
};
