// What the platform noticed about a machine or a sensor, and the words for it.
import { isRecord } from '@/core/utils/records';

/** Keys travel in requests, links and routes; values are shown. */
export enum AlarmType {
  ASSET = 'Asset',
  SENSOR = 'Sensor',
}
export type AlarmTypeKey = keyof typeof AlarmType;

export const alarmTypeKeys = Object.keys(AlarmType) as AlarmTypeKey[];

/** Links may name a kind that doesn't exist. */
export const alarmTypeKeyOf = (text: unknown): AlarmTypeKey => alarmTypeKeys.find(key => key === text) ?? 'ASSET';

/** How a sensor's details name the list of alarms from which they were opened. */
export const alarmListSource = {
  ASSET: 'asset_alarms',
  SENSOR: 'sensor_alarms',
} as const satisfies Record<AlarmTypeKey, string>;

/** Open alarms and solved ones are two lists to the user. */
export const AlarmPhase = { ACTIVE: 'active_alarms', HISTORICAL: 'historical_alarms' } as const;
export type AlarmPhase = (typeof AlarmPhase)[keyof typeof AlarmPhase];

/** The severities that alarm screens ask for, count and draw, worst first. */
export const AlarmSeverityType = {
  ALERT_FATAL: 'ALERT_FATAL',
  ALERT_ERROR: 'ALERT_ERROR',
  ALERT_WARNING: 'ALERT_WARNING',
} as const;
export type AlarmSeverityType = keyof typeof AlarmSeverityType;

export const IgnoredAlarmSeverityType = {
  ALERT_LOW: 'ALERT_LOW',
  ALERT_NONE: 'ALERT_NONE',
  ALERT_INTERNAL_ERROR: 'ALERT_INTERNAL_ERROR',
} as const;

export const shownSeverities = Object.values(AlarmSeverityType);

export const isShownSeverity = (severity: string): severity is AlarmSeverityType => severity in AlarmSeverityType;

export type AlarmStatus = 'REVIEW' | 'NEW' | 'ACK' | 'IN_PROGRESS' | 'FIXED' | 'FALSE';

/** An alarm as the device service sends it; fields not named here are kept as they come. */
export interface AlarmRecord {
  alarm_id: number;
  name: string;
  status: AlarmStatus;
  severity: string;
  /** First and latest occurrence, in milliseconds. */
  created: number;
  latest: number;
  /** Seconds, unlike the two above. */
  state_modified_on?: number | null;
  /** Absent when the system changed the status, not a person. */
  state_modified_by_user_name?: string | null;
  occurrence_count?: number | null;
  threshold_value?: number | null;
  trigger_value?: number | null;
  unit?: string | null;
  device_ids: (number | null)[];
  event_ids: (number | string | null)[];
  suborg_uuid?: string | null;
  /** Where its card leads to; the vibration analysis if nothing is said. */
  redirect_url_type?: string;
  redirect_url?: string;
  // Only in answers that were asked for with diagnoses:
  anomaly?: string | null;
  diagnosis?: string | null;
  recommendation?: string | null;
  /** What analysts say goes before what the system says. */
  analyst_diagnosis?: string | null;
  analyst_recommendation?: string | null;
  analyst_notes?: string | null;
  closed_reason?: string | null;
}

export const isAlarm = (value: unknown): value is AlarmRecord =>
  isRecord(value) &&
  typeof value.name === 'string' &&
  typeof value.alarm_id === 'number' &&
  typeof value.status === 'string';

/** The statuses that everybody sees. Alarms in review are added for super admins only, by `statusesOfPhase`. */
export const defaultAlarmStateFilters: Record<AlarmPhase, readonly AlarmStatus[]> = {
  active_alarms: ['NEW', 'ACK', 'IN_PROGRESS'],
  historical_alarms: ['FIXED', 'FALSE'],
};

export const allAlarmStatusTypes: readonly AlarmStatus[] = ['NEW', 'ACK', 'IN_PROGRESS', 'FIXED', 'FALSE', 'REVIEW'];

/** The statuses of a phase's alarms that this user may see. */
export const statusesOfPhase = (phase: AlarmPhase, isSuperAdmin: boolean): readonly AlarmStatus[] =>
  isSuperAdmin && phase !== AlarmPhase.HISTORICAL
    ? [...defaultAlarmStateFilters[phase], 'REVIEW']
    : defaultAlarmStateFilters[phase];

export const allowedStatusToNewTransition: readonly AlarmStatus[] = ['REVIEW', 'NEW'];

/** Stands where no user changed an alarm. */
export const systemUserName = 'System';

/** Alert levels in words; a low one has none. */
export const severityTypeTextMap: Partial<Record<string, string>> = {
  ALERT_FATAL: 'Critical',
  ALERT_ERROR: 'High',
  ALERT_WARNING: 'Moderate',
  ALERT_NONE: 'No Alarms',
};

/** Counts while none are known. */
export const defaultSeverityMap = {
  ALERT_ALL: '--',
  ALERT_FATAL: '--',
  ALERT_ERROR: '--',
  ALERT_WARNING: '--',
} as const;

export const displayableAlarmStatusAbbreviationMap: Record<AlarmStatus, string> = {
  REVIEW: 'REV',
  NEW: 'NEW',
  ACK: 'ACK',
  IN_PROGRESS: 'WIP',
  FIXED: 'FIX',
  FALSE: 'FAL',
};

export const displayableAlarmStatusFullNameMap: Record<AlarmStatus, string> = {
  REVIEW: 'Review',
  NEW: 'New',
  ACK: 'Acknowledged',
  IN_PROGRESS: 'Work in progress',
  FIXED: 'Fixed',
  FALSE: 'False',
};

export const alarmStatusModifyTypeDescriptionMap: Record<AlarmStatus, string> = {
  REVIEW: 'To be reviewed',
  NEW: 'Created',
  ACK: 'Acknowledged by',
  IN_PROGRESS: 'Marked as work in progress by',
  FIXED: 'Marked as fixed by',
  FALSE: 'Marked as false alarm by',
};
