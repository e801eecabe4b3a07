import type { Store } from 'redux';
import type { AlarmTypeKey } from '@/core/records/alarm';
import type { RootState } from '@/core/store';
import { selectAlarmsExport } from '../selectors';
import { alarmsExportActions } from './exporting';

export const phoneTimeZone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone;

/** A file of exactly these alarms. A second press while the cloud is asked for it would bring another one. */
export const downloadActiveAlarms = (
  slug: string,
  alarmType: AlarmTypeKey,
  alarmIds: readonly number[],
  { getState, dispatch }: Pick<Store<RootState>, 'getState' | 'dispatch'>,
): void => {
  if (selectAlarmsExport(getState()).status === 'PROGRESS') return;
  const timezone = phoneTimeZone();
  dispatch(alarmsExportActions.fetchAlarmsExport({ slug, setting: 'download', alarmType, alarmIds, timezone }));
};
