// The colours of severities and statuses: the same thing looks the same on every screen.
import { Colors } from '@/components/theme/Colors';
import type { AlarmStatus } from '@/core/records/alarm';

/** "ALERT_ALL" is the total of all severities. */
export const severityColorMap: Partial<Record<string, string>> = {
  ALERT_ALL: Colors.severityAll,
  ALERT_FATAL: Colors.severityCritical,
  ALERT_ERROR: Colors.severityHigh,
  ALERT_WARNING: Colors.severityModerate,
  ALERT_NONE: Colors.alarmFixed,
};

export const severityColor = (severity: string): string => severityColorMap[severity] ?? Colors.severityAll;

export const alarmStatusColorMap: Record<AlarmStatus, string> = {
  REVIEW: Colors.secondary,
  NEW: Colors.secondary,
  ACK: Colors.alarmAck,
  IN_PROGRESS: Colors.alarmWIP,
  FIXED: Colors.alarmFixed,
  FALSE: Colors.alarmFalse,
};
