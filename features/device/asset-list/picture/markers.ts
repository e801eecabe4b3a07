// Where the picture of a machine shows which sensor, and what a marker of a sensor looks like.
import { pictures } from '@/assets/pictures';
import { Colors } from '@/components/theme/Colors';
import { isRecord } from '@/core/utils/records';
import type { AssetAlarm } from '@/features/dashboard/public';
import type { AssetListNode, DeviceNode, DeviceRecord } from '../types';

/** As the marker file has it, in per cent of the picture. */
export interface MarkerPlace {
  sensor_id: unknown;
  left: number;
  top: number;
}

/** Labels and the like stand among the markers; only entries of sensors are of use. */
export const readMarkerPlaces = (file: unknown): MarkerPlace[] => {
  if (!isRecord(file) || !Array.isArray(file.markers)) throw new Error('The marker file has no markers');
  return file.markers.filter((entry): entry is MarkerPlace => isRecord(entry) && 'sensor_id' in entry);
};

export const findMarkedDevice = (assetsOfGroup: readonly AssetListNode[], sensorId: unknown): DeviceNode | undefined =>
  assetsOfGroup.find((node): node is DeviceNode => !node.is_group && node.id === sensorId);

type Status = Pick<DeviceRecord, 'alert_level' | 'provisioning_status'>;

const alarmColors = new Map<string | undefined, string>([
  ['ALERT_ERROR', Colors.alertHigh],
  ['ALERT_WARNING', Colors.alertModerate],
]);
const quietColors = new Map<string | undefined, string>([
  ['PROV-FAILED', Colors.alertCritical],
  ['PROV-IN-PROGRESS', Colors.warning],
  ['PROV-CERTS-GENERATED', Colors.warning],
]);

/** The colour of a marker that doesn't blink. */
export const markerColor = ({ alert_level, provisioning_status }: Status): string =>
  alert_level === 'ALERT_NONE' ? (quietColors.get(provisioning_status) ?? Colors.success) : (alarmColors.get(alert_level) ?? Colors.background);

const isUnprovisioned = (status?: string) => status === 'DE-PROVISIONED' || status === 'NEVER-PROVISIONED';

/** Sensors without a unit have a picture of their own instead of the drop. */
export const markerPicture = ({ alert_level, provisioning_status }: Status) => {
  if (alert_level === 'ALERT_ERROR' && provisioning_status === 'DE-PROVISIONED') return pictures.alert_error_deprovisioned;
  return alert_level === 'ALERT_NONE' && isUnprovisioned(provisioning_status) ? pictures.alert_none_deprovisioned : undefined;
};

const refreshColors = new Map<string | undefined, string>([
  ['PROV-IN-PROGRESS', Colors.success],
  ['PROV-INITIATED', Colors.warning],
  ['PROV-CERTS-GENERATED', Colors.warning],
]);

/** The sign inside the drop. */
export const markerSign = ({ alert_level, provisioning_status }: Status): { kind: 'cross' } | { kind: 'refresh'; color: string } | undefined => {
  if (provisioning_status === 'PROV-FAILED' && alert_level === 'ALERT_NONE') return { kind: 'cross' };
  const color = refreshColors.get(provisioning_status);
  return color ? { kind: 'refresh', color } : undefined;
};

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

export const alarmTextsOf = (device: Status, alarms?: readonly AssetAlarm[]): AlarmTexts => {
  const alarm = device.alert_level === 'ALERT_NONE' ? undefined : topAlarm(alarms);
  return {
    anomaly: alarm?.anomaly ?? '',
    diagnosis: alarm?.analyst_diagnosis ?? alarm?.diagnosis ?? '',
    recommendation: alarm?.analyst_recommendation ?? alarm?.recommendation ?? '',
  };
};
