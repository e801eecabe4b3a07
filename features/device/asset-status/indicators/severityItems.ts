// What the severity menu says of an asset, and which alarms each line leads to.
import { type AlarmTypeKey, severityTypeTextMap } from '@/core/records/alarm';
import { AlertKey } from '@/core/records/alertKeys';
import type { AlertLevel } from '@/core/records/device';
import { getSensorSeverityColor } from './severity';

export interface SeverityItem {
  title: string;
  level?: AlertLevel;
  /** Both go to the alarm list, which shows only what belongs to them. */
  alertKey: AlertKey;
  alarmTypeKey: AlarmTypeKey;
}

const textOf = (level?: AlertLevel) => (level && severityTypeTextMap[level]) || 'Unknown';

export const severityItems = (levels: { [key in AlertKey]?: AlertLevel }, alertKey: AlertKey): SeverityItem[] => {
  const [level, sensorLevel] = [levels[alertKey], levels.sensor_alert_level];
  const items: SeverityItem[] = [
    { title: `Asset Severity -  ${textOf(level)}`, level, alertKey, alarmTypeKey: 'ASSET' },
  ];
  if (getSensorSeverityColor(sensorLevel)) {
    items.push({
      title: `Sensor Severity -  ${textOf(sensorLevel)}`,
      level: sensorLevel,
      alertKey: AlertKey.SENSOR,
      alarmTypeKey: 'SENSOR',
    });
  }
  return items;
};
