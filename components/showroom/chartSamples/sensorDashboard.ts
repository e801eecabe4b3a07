/*
 * Supplies a sample sensor dashboard in two halves, the layout from sensorWidgets and the readings
 * from sensorAnswers. They are joined by widget_uuid, which both derive from the position in the
 * same table, so the two must number it alike.
 */
import type { GenericDashboardWidget } from '@/components/webview/contracts/sensorDashboard';
import { history } from './signal';

const hourMs = 3_600_000;

/**
 * Widget type, unit, then the middle and swing that history drifts around.
 */
const kinds: readonly (readonly [string, string, number, number])[] = [
  ['SNS_BAT_ACCUM', '%', 82, 1],
  ['SNS_RSRQ', 'dB', -12, 4],
  ['SNS_HMD', '%', 41, 10],
  ['SNS_TEMP_ENV', 'Celsius', 38, 6],
  ['SNS_TEMP_SURFACE', 'Celsius', 55, 12],
  ['SNS_TOTAL_VIBRATION_ENERGY', 'mm/s', 4.1, 1.5],
];

export const sensorWidgets = (): GenericDashboardWidget[] => [
  { widget_uuid: 'w-alarms', widget_type: 'DEVICE_ALARMS', config: { view_config: { position_meta: [0, 0, 6] } } },
  ...kinds.map(([widget_type, units], index) => ({
    widget_uuid: `w-${index}`,
    widget_type,
    config: { units, view_config: { position_meta: [0, index + 1, 6] } },
  })),
];

/**
 * 168 hourly readings cover one week up to nowMs. Seeds 80 to 85 give the series different noise,
 * and the factor 1000 turns milliseconds into microseconds.
 */
export const sensorAnswers = (nowMs: number): Record<string, unknown>[] => [
  ...kinds.map(([widget_type, , middle, swing], index) => ({
    widget_uuid: `w-${index}`,
    widget_type,
    data: history(168, index + 80, { endMs: nowMs, stepMs: hourMs, middle, swing }).map(([time, value]) => [
      time * 1000,
      value,
    ]),
  })),
  {
    widget_uuid: 'w-alarms',
    widget_type: 'DEVICE_ALARMS',
    data: ['ALERT_FATAL', 'ALERT_ERROR', 'ALERT_ERROR'].map((severity, index) => ({
      alarm_id: index,
      severity,
      status: 'NEW',
    })),
  },
];
