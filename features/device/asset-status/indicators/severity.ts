// Alert levels as colours. The colour is the message: the same level looks the same everywhere.
import { Colors } from '@/components/theme/Colors';
import type { AlertLevel } from '@/core/records/device';

export const assetStatusIndicatorSize = 22;
/** The sensor mark and the outline that sets it off from the dot. */
export const sensorStatusIndicatorOSize = 18;
export const sensorStatusIndicatorISize = 12;

const alarmColors = new Map<string | undefined, string>([
  ['ALERT_LOW', Colors.alertLow],
  ['ALERT_WARNING', Colors.alertModerate],
  ['ALERT_ERROR', Colors.alertHigh],
  ['ALERT_FATAL', Colors.alertCritical],
]);

/** None for a sensor without alarms: it gets no mark. */
export const getSensorSeverityColor = (level?: AlertLevel): string | undefined => alarmColors.get(level);

export const getAssetAlertSeverityColor = (level: AlertLevel | undefined, disabled = false): string => {
  if (disabled) return Colors.disabledText;
  if (level === 'ALERT_NONE') return Colors.success;
  return alarmColors.get(level) ?? Colors.disabledText;
};
