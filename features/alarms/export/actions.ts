import type { AlarmTypeKey } from '@/core/records/alarm';
import { action } from '@/core/sagas/operation';

export interface AlarmsExportRequest {
  slug: string;
  setting: 'email' | 'download';
  alarmType: AlarmTypeKey;
  /** Milliseconds. */
  start?: number;
  end?: number;
  /** IANA name. */
  timezone?: string;
  /** These alarms and no others, also when there are none. */
  alarmIds?: readonly number[];
  emailIds?: readonly string[];
}

const exporting = 'FEATURES/ALARMS/ALARMS_EXPORT';

export const alarmsExportActions = {
  fetchAlarmsExport: action(`${exporting}/FETCH_ALARMS_EXPORT_LIST`, (payload: AlarmsExportRequest) => ({ payload })),
  fetchAlarmsExportSuccess: action(`${exporting}/FETCH_ALARMS_EXPORT_LIST_SUCCESS`, (data: string) => ({ data })),
  fetchAlarmsExportFailure: action(`${exporting}/FETCH_ALARMS_EXPORT_LIST_FAILURE`, (request: AlarmsExportRequest) => ({
    request,
  })),
  fetchAlarmsExportReset: action(`${exporting}/FETCH_ALARMS_EXPORT_LIST_RESET`),
};

export const ALARMS_EXPORT_ACTION_TYPES = {
  FETCH_ALARMS_EXPORT_LIST: alarmsExportActions.fetchAlarmsExport.type,
  FETCH_ALARMS_EXPORT_LIST_SUCCESS: alarmsExportActions.fetchAlarmsExportSuccess.type,
  FETCH_ALARMS_EXPORT_LIST_FAILURE: alarmsExportActions.fetchAlarmsExportFailure.type,
  FETCH_ALARMS_EXPORT_LIST_RESET: alarmsExportActions.fetchAlarmsExportReset.type,
} as const;
