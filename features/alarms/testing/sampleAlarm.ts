import type { AlarmRecord } from '@/core/records/alarm';

export const sampleAlarm = (alarm_id: number, more: Partial<AlarmRecord> = {}): AlarmRecord => ({
  alarm_id,
  name: `Alarm ${alarm_id}`,
  status: 'NEW',
  severity: 'ALERT_FATAL',
  created: 1000,
  latest: 1000,
  device_ids: [alarm_id],
  event_ids: [],
  suborg_uuid: 'main',
  ...more,
});
