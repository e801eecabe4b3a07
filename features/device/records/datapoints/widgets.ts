// Which of a sensor's widgets in the cloud shows which of its datapoints.
import type { DatapointRecord, DeviceWidgetSetting } from '@/core/records/datapoint';

export const VIEW_TYPE = {
  TABLE: 'table',
  LINE: 'line',
  CIRCULAR_GAUGE: 'gauge',
  ANOMALY_INDICATOR: 'indicator',
} as const;

/** What a sensor reports about itself rather than about its machine. */
export const hideSensor: readonly string[] = [
  'sns_csq',
  'sns_rsrq',
  'sns_rsrp',
  'sns_post_req_succ',
  'sns_post_req_done',
  'sns_diagnostics_register',
  'sns_sinr',
  'sns_band',
  'sns_sim_slot',
  'sns_bat_accum',
  'sns_bat_time',
  'sns_pow_time',
  'sns_battery',
];

/** Of several widgets that name a datapoint the last counts. */
const widgetOf = ({ dpid }: DatapointRecord, widgets: readonly DeviceWidgetSetting[]) =>
  widgets.findLast(({ settings }) => settings.datapoint_ids.includes(dpid));

const lineFor = ({ dpid }: DatapointRecord): DeviceWidgetSetting => ({
  settings: { widget_type: VIEW_TYPE.LINE, show: true, datapoint_ids: [dpid] },
});

/** A line for each datapoint that no widget shows yet. */
export const getRequiredWidgets = (
  datapoints: readonly DatapointRecord[],
  widgets: readonly DeviceWidgetSetting[],
): DeviceWidgetSetting[] => datapoints.filter(datapoint => !widgetOf(datapoint, widgets)).map(lineFor);

export const addWidgetsToDatapoints = (
  datapoints: readonly DatapointRecord[],
  widgets: readonly DeviceWidgetSetting[],
): DatapointRecord[] =>
  datapoints.map(datapoint => {
    const widget = widgetOf(datapoint, widgets);
    return widget ? { ...datapoint, widget_settings: widget } : datapoint;
  });

const hidden = (widget: DeviceWidgetSetting): DeviceWidgetSetting => ({
  ...widget,
  settings: { ...widget.settings, show: false },
});

/** A widget is hidden as a whole, with all the datapoints that share it. */
export const hideHousekeeping = (datapoints: readonly DatapointRecord[]): DatapointRecord[] => {
  const hiddenWidgets = new Map<DeviceWidgetSetting | undefined, DeviceWidgetSetting>();
  for (const { sensor_type, widget_settings: widget } of datapoints) {
    if (widget && hideSensor.includes(sensor_type)) hiddenWidgets.set(widget, hidden(widget));
  }
  return datapoints.map(datapoint => {
    const widget = hiddenWidgets.get(datapoint.widget_settings);
    return widget ? { ...datapoint, widget_settings: widget } : datapoint;
  });
};
