// What a marker tells of its sensor.
import { Colors } from '@/components/theme/Colors';
import type { DeviceRecord } from '@/core/records/device';

type MarkerStatus = Pick<DeviceRecord, 'alert_level' | 'provisioning_status'>;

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
export const markerColor = ({ alert_level, provisioning_status }: MarkerStatus): string =>
  alert_level === 'ALERT_NONE'
    ? (quietColors.get(provisioning_status) ?? Colors.success)
    : (alarmColors.get(alert_level) ?? Colors.background);

const isUnprovisioned = (status?: string) => status === 'DE-PROVISIONED' || status === 'NEVER-PROVISIONED';

/** Sensors without a unit have a picture of their own instead of the drop: its name. */
export const markerPicture = ({ alert_level, provisioning_status }: MarkerStatus) => {
  if (alert_level === 'ALERT_ERROR' && provisioning_status === 'DE-PROVISIONED') return 'alert_error_deprovisioned';
  return alert_level === 'ALERT_NONE' && isUnprovisioned(provisioning_status) ? 'alert_none_deprovisioned' : undefined;
};

const refreshColors = new Map<string | undefined, string>([
  ['PROV-IN-PROGRESS', Colors.success],
  ['PROV-INITIATED', Colors.warning],
  ['PROV-CERTS-GENERATED', Colors.warning],
]);

/** The sign inside the drop. */
export const markerSign = ({
  alert_level,
  provisioning_status,
}: MarkerStatus): { kind: 'cross' } | { kind: 'refresh'; color: string } | undefined => {
  if (provisioning_status === 'PROV-FAILED' && alert_level === 'ALERT_NONE') return { kind: 'cross' };
  const color = refreshColors.get(provisioning_status);
  return color ? { kind: 'refresh', color } : undefined;
};
