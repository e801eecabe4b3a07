// What the alarms of a machine say, for the sensor that is asked about.
import type { AssetAlarm } from '@/features/device/asset-status/alarmData/alarmData';
import type { DeviceRecord } from '@/core/records/device';

const worstFirst = ['ALERT_FATAL', 'ALERT_ERROR', 'ALERT_WARNING', 'ALERT_LOW'];

/** The newest of the worst alarms that nobody has taken into review. */
export const topAlarm = (alarms: readonly AssetAlarm[] = []): AssetAlarm | undefined => {
  const open = alarms.filter(({ status }) => status !== 'REVIEW').sort((one, other) => other.created - one.created);
  return worstFirst.map(level => open.find(({ severity }) => severity === level)).find(Boolean);
};

export interface AlarmTexts {
  anomaly: string;
  diagnosis: string;
  recommendation: string;
}

export const alarmTextsOf = (
  { alert_level }: Pick<DeviceRecord, 'alert_level'>,
  alarms?: readonly AssetAlarm[],
): AlarmTexts => {
  const alarm = alert_level === 'ALERT_NONE' ? undefined : topAlarm(alarms);
  return {
    anomaly: alarm?.anomaly ?? '',
    diagnosis: alarm?.analyst_diagnosis || alarm?.diagnosis || '',
    recommendation: alarm?.analyst_recommendation || alarm?.recommendation || '',
  };
};
