// An alarm as the device service keeps it.
import type { AlertLevel } from '../assets/records';

export type AlarmKind = 'ASSET' | 'SENSOR';
export type AlarmStatus = 'REVIEW' | 'NEW' | 'ACK' | 'IN_PROGRESS' | 'FIXED' | 'FALSE';

export type Alarm = {
  alarm_id: number;
  name: string;
  /** Only used to filter: clients don't get this field. */
  alarm_type: AlarmKind;
  status: AlarmStatus;
  severity: AlertLevel | 'ALERT_LOW';
  created: number;
  latest: number;
  /** Seconds, unlike the two above. */
  state_modified_on?: number | null;
  state_modified_by_user_name?: string | null;
  occurrence_count: number | null;
  threshold_value: number | null;
  trigger_value: number | null;
  unit: string | null;
  device_ids: (number | null)[];
  event_ids: (number | null)[];
  suborg_uuid: string;
  redirect_url_type?: string;
  redirect_url?: string;
  anomaly: string;
  diagnosis: string;
  recommendation: string;
  analyst_diagnosis: string;
  analyst_recommendation: string;
  analyst_notes: string;
  closed_reason: string;
};

export const openStatuses: AlarmStatus[] = ['NEW', 'ACK', 'IN_PROGRESS'];
export const closedStatuses: AlarmStatus[] = ['FIXED', 'FALSE'];

/** An alarm in review is neither open nor closed: only the analysts deal with it. */
export const isOpen = ({ status }: Pick<Alarm, 'status'>) => openStatuses.includes(status);
export const isClosed = ({ status }: Pick<Alarm, 'status'>) => closedStatuses.includes(status);

const diagnosisFields = [
  'anomaly',
  'diagnosis',
  'recommendation',
  'analyst_diagnosis',
  'analyst_recommendation',
  'analyst_notes',
  'closed_reason',
] as const;

/** What clients get. Diagnoses are sent only to who asks for them. */
export function recordOf({ alarm_type: _type, ...alarm }: Alarm, hasDiagnosis = true): Partial<Alarm> {
  const record: Partial<Alarm> = alarm;
  if (!hasDiagnosis) for (const field of diagnosisFields) delete record[field];
  return record;
}
