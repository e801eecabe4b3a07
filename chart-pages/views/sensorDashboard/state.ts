import { isRecord, recordsIn } from '@/core/utils/records';
import type { LinkEvent } from '../../link/pageEnd';

export type WidgetRecord = Record<string, unknown>;

export interface SensorDashboardState {
  widgets: readonly WidgetRecord[];
  answers: readonly WidgetRecord[];
  hasWidgets: boolean;
}

export const initialSensorDashboard: SensorDashboardState = { widgets: [], answers: [], hasWidgets: false };

export const reduceSensorDashboard = (state: SensorDashboardState, event: LinkEvent): SensorDashboardState => {
  if (event.kind !== 'envelope' || event.field !== 'sensorDashboardData' || !isRecord(event.data)) return state;
  if (event.type === 'type.SensorDashboardDataPointArray') {
    const widgets = recordsIn(event.data.dataPointArray);
    return { ...state, widgets, hasWidgets: widgets.length > 0 };
  }
  return event.type === 'type.SensorDashboardChartDataArray'
    ? { ...state, answers: recordsIn(event.data.chartDataArray) }
    : state;
};

/** The answer names its widget; one that doesn't belongs to the widget of its type. The latest counts. */
export const answerOf = (widget: WidgetRecord, answers: readonly WidgetRecord[]): WidgetRecord | undefined =>
  answers.findLast(({ widget_uuid: uuid }) => uuid !== undefined && uuid === widget.widget_uuid) ??
  answers.findLast(
    ({ widget_uuid: uuid, widget_type: type }) =>
      uuid === undefined && type !== undefined && type === widget.widget_type,
  );
