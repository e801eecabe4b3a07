// Gives each widget of a sensor's dashboard the datapoint whose readings it shows.
import type { GenericDashboardWidget } from '@/components/webview/contracts/sensorDashboard';
import type { DatapointRecord } from '@/core/records/datapoint';
import { deepCopy } from '@/core/utils/deep';
import { twoDPositionMetaTo1D } from '@/core/utils/tiles';
import { SensorDashboardWidgetType } from '../sensorDashboard/types';

const layoutOf = ({ config }: GenericDashboardWidget) => {
  const [x = 0, y = 0, width = 0] = config?.view_config?.position_meta ?? [];
  return { x, y, width };
};

interface MatchedWidgets {
  /** In reading order, with the units of their datapoints. */
  widgets: GenericDashboardWidget[];
  /** What to ask for; alarms belong to the sensor as a whole. */
  questions: { widgetUuid: string; dpid?: number }[];
  /** Ids of widgets that show something the sensor doesn't measure. */
  unasked: string[];
}

const questionFor = ({ widget_type, widget_uuid }: GenericDashboardWidget, dpid: number | undefined) => {
  if (!widget_uuid) return [];
  if (dpid) return [{ widgetUuid: widget_uuid, dpid }];
  return widget_type === SensorDashboardWidgetType.DEVICE_ALARMS ? [{ widgetUuid: widget_uuid }] : [];
};

export const matchWidgets = (
  widgets: readonly GenericDashboardWidget[],
  datapoints: readonly DatapointRecord[],
): MatchedWidgets => {
  const matched = widgets.map(widget => {
    const datapoint = datapoints.find(({ datapoint_type }) => datapoint_type === widget.widget_type);
    const copy = deepCopy(widget);
    if (datapoint) copy.config = { ...copy.config, units: datapoint.unit };
    return { widget: copy, questions: questionFor(widget, datapoint?.dpid) };
  });
  const questions = matched.flatMap(one => one.questions);
  const asked = new Set(questions.map(({ widgetUuid }) => widgetUuid));
  return {
    widgets: twoDPositionMetaTo1D(
      matched.map(({ widget }) => widget),
      layoutOf,
    ),
    questions,
    unasked: widgets.flatMap(({ widget_uuid: uuid }) => (uuid && !asked.has(uuid) ? [uuid] : [])),
  };
};
