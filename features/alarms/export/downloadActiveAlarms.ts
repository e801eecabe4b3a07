import type { Dispatch } from 'redux';
import type { AlarmTypeKey } from '@/core/records/alarm';
import { alarmsExportActions } from './exporting';

export const phoneTimeZone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone;

/** A file of exactly these alarms. */
export const downloadActiveAlarms = (
  slug: string,
  alarmType: AlarmTypeKey,
  alarmIds: readonly number[],
  dispatch: Dispatch,
): void => {
  const timezone = phoneTimeZone();
  dispatch(alarmsExportActions.fetchAlarmsExport({ slug, setting: 'download', alarmType, alarmIds, timezone }));
};
