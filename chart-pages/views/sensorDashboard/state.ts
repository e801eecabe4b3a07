import type { GenericDashboardWidget, SensorDashboardToPage } from '@/components/webview/contracts/sensorDashboard';
import { recordsIn } from '@/core/utils/records';
import { handle, type Handlers, type ViewEvent } from '../../link/viewLink';

/** As the cloud sends it. */
export type WidgetAnswer = Record<string, unknown>;

export interface SensorDashboardState {
  /** Missing until the app has found them. */
  widgets?: readonly GenericDashboardWidget[];
  answers: readonly WidgetAnswer[];
  failed: readonly string[];
  /** Ids of widgets that get no data: the sensor doesn't measure what they show. */
  unasked: readonly string[];
}

export const initialSensorDashboard: SensorDashboardState = {
  answers: [],
  failed: [],
  unasked: [],
};

const handlers: Handlers<SensorDashboardState, SensorDashboardToPage> = {
  'type.SensorDashboardDataPointArray': (state, { dataPointArray: widgets, unaskedWidgets = [] }) => ({
    ...state,
    widgets,
    unasked: unaskedWidgets,
  }),
  'type.SensorDashboardChartDataArray': (state, { chartDataArray, failedWidgets = [] }) => ({
    ...state,
    failed: failedWidgets,
    answers: recordsIn(chartDataArray),
  }),
};

export const reduceSensorDashboard = (
  state: SensorDashboardState,
  event: ViewEvent<'sensor_dashboard'>,
): SensorDashboardState => (event.kind === 'envelope' ? handle(handlers, state, event) : state);

/** The latest answer for this widget. Answers that name no widget count for every widget of their type. */
export const answerOf = (widget: GenericDashboardWidget, answers: readonly WidgetAnswer[]): WidgetAnswer | undefined =>
  answers.findLast(({ widget_uuid: uuid }) => uuid !== undefined && uuid === widget.widget_uuid) ??
  answers.findLast(
    ({ widget_uuid: uuid, widget_type: type }) =>
      uuid === undefined && type !== undefined && type === widget.widget_type,
  );
