import { defaultSeverityMap, isShownSeverity } from '@/core/records/alarm';
import type { AlarmCounts } from './counts';

export type CountMap = Record<keyof typeof defaultSeverityMap, number | string>;

/** The counts by severity. The total only includes severities that are shown. */
export const getAlarmCountMap = (alarmCounts: AlarmCounts): CountMap => {
  const map: CountMap = { ...defaultSeverityMap };
  let total = 0;
  for (const record of alarmCounts) {
    const [[severity, count] = ['', 0]] = Object.entries(record);
    if (!isShownSeverity(severity)) continue;
    map[severity] = count;
    total += count;
  }
  return { ...map, ALERT_ALL: total };
};
