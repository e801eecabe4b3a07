/*
 * Names the kinds of widgets and describes a dashboard and the request for one widget's data.
 */
import type { GenericDashboardWidget } from '@/components/webview/contracts/sensorDashboard';

/** Most are types of datapoints, whose readings the widget shows. */
export const SensorDashboardWidgetType = {
  SENSOR_ALARMS: 'DEVICE_ALARMS',
  BATTERY: 'SNS_BAT_ACCUM',
  CELLULAR: 'SNS_RSRQ',
  HUMIDITY: 'SNS_HMD',
  CASE_TEMPERATURE: 'SNS_TEMP_ENV',
  SURFACE_TEMPERATURE: 'SNS_TEMP_SURFACE',
  TVE: 'SNS_TOTAL_VIBRATION_ENERGY',
  DEVICE_ALARMS: 'DEVICE_ALARMS',
  SENSOR_LIST: 'SNS_LIST',
  IMAGE: 'IMAGE_WIDGET',
} as const;

export interface GenericDashboard {
  widgets: readonly GenericDashboardWidget[];
}

export interface WidgetDataRequest {
  slug: string;
  widgetUuid: string;
  deviceId: number | string;
  /**
   * Narrows the answer to one datapoint; zero is treated as not given.
   */
  dpid?: number;
  /** Milliseconds. */
  startTs?: number;
  /**
   * Goes into the query only if `dpid` and `startTs` are set too.
   */
  endTs?: number;
}
