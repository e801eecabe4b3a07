import { APIServices, fileUploadPut, httpGet, httpPost } from '@/core/http';
import type { AlarmNoteRecord, AlarmTimeline } from './types';

// By its path alone a request for notes would go to the organisation service.
const { DEVICE } = APIServices;

export const FetchAlarmNotes = {
  fetch: (slug: string, alarmId: number) =>
    httpGet<AlarmNoteRecord[]>(`orgs/${slug}/alarm_notes/${alarmId}`, null, undefined, DEVICE),
};

export const FetchAlarmTimeline = {
  fetch: (slug: string, alarmId: number) =>
    httpGet<AlarmTimeline>(`orgs/${slug}/device_alarms/${alarmId}/state_severity_timeline`, null, undefined, DEVICE),
};

export const PostAlarmNotes = {
  post: (slug: string, alarmId: number, content: string, note_type: string, user_id: string, timestamp: number) =>
    httpPost<{ put_object_url?: string }>(
      `orgs/${slug}/alarm_notes/${alarmId}`,
      { content, note_type, user_id, timestamp },
      { count: 3, delay: 500 },
      DEVICE,
    ),
};

export const uploadAlarmNoteFile = (put_object_url: string, blob: Blob, mime: string) =>
  fileUploadPut(put_object_url, blob, { 'Content-Type': mime, 'Content-Disposition': 'attachment' });
