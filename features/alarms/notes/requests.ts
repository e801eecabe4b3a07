import { due, list, listOf, record, recordOf, text } from '@/core/api/shape';
import { APIServices } from '@/core/api/services';
import { fileUploadPut, httpGet, httpPost } from '@/core/api/verbs';
import type { AlarmNoteRecord, AlarmTimeline } from './types';

// By its path alone a request for notes would go to the organisation service.
const { DEVICE } = APIServices;

const get = (path: string) => httpGet(path, null, undefined, DEVICE);

const note = { content: due(text, ''), note_type: due(text, 'text'), user_name: due(text, '') };

export const FetchAlarmNotes = {
  fetch: async (slug: string, alarmId: number) =>
    listOf<AlarmNoteRecord>(await get(`orgs/${slug}/alarm_notes/${alarmId}`), note),
};

const changes = due(list(record({ name: text })), []);

export const FetchAlarmTimeline = {
  fetch: async (slug: string, alarmId: number) => {
    const answer = await get(`orgs/${slug}/device_alarms/${alarmId}/state_severity_timeline`);
    return recordOf<AlarmTimeline>(answer, { state: changes, severity: changes });
  },
};

export const PostAlarmNotes = {
  /** Returns where the note's file goes. */
  post: async (
    slug: string,
    alarmId: number,
    content: string,
    note_type: string,
    user_id: string,
    timestamp: number,
  ) => {
    const body = { content, note_type, user_id, timestamp };
    const answer = await httpPost(`orgs/${slug}/alarm_notes/${alarmId}`, body, { count: 3, delay: 500 }, DEVICE);
    return recordOf<{ put_object_url?: string }>(answer, { put_object_url: text }).put_object_url;
  },
};

export const uploadAlarmNoteFile = (put_object_url: string, blob: Blob, mime: string) =>
  fileUploadPut(put_object_url, blob, { 'Content-Type': mime, 'Content-Disposition': 'attachment' });
