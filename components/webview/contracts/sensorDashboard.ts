import { type BridgeState, createAppBridge } from '../bridge/appBridge';
import { type Empty, emptySlot, type Slot, slotOf, type WriteSlot } from './typing';

export const typeSensorDashboardDataPointArray = 'type.SensorDashboardDataPointArray';
export const typeSensorDashboardChartDataArray = 'type.SensorDashboardChartDataArray';
export const typeSensorDashboardBtnHaptics = 'type.sensorDashboardPlayBtnPressHaptics';
export const typeRetrySensorWidget = 'type.sensorDashboardRetryWidget';
export const typeTableRedirection = 'type.dashboardTableRedirection';

/** Fields not named here reach the page as they come from the cloud. */
export interface GenericDashboardWidget {
  widget_uuid?: string;
  widget_type: string;
  config?: {
    units?: string;
    /** Column, row and width come first. */
    view_config?: { position_meta?: readonly number[] };
  };
}

export interface SensorDashboardToPage {
  /** The unasked widgets get no answer: the sensor doesn't measure what they show. */
  [typeSensorDashboardDataPointArray]: {
    dataPointArray: readonly GenericDashboardWidget[];
    unaskedWidgets?: readonly string[];
  };
  /** The cloud's answers so far, in the order in which they came, and the widgets whose answer could not be read. */
  [typeSensorDashboardChartDataArray]: { chartDataArray: readonly unknown[]; failedWidgets?: readonly string[] };
}

export interface SensorDashboardToApp {
  [typeSensorDashboardBtnHaptics]: Empty;
  [typeRetrySensorWidget]: { widgetUuid: string };
  [typeTableRedirection]: { redirectionFeature: string; rowData: { severity: string } };
}

type SensorDashboardSlot = Slot<SensorDashboardToPage, SensorDashboardToApp>;

export interface SensorDashboardState extends BridgeState {
  feature: 'sensor_dashboard';
  sensorDashboardData: SensorDashboardSlot;
  setSensorDashboardData: WriteSlot<SensorDashboardSlot>;
}

export const createSensorDashboardBridge = () =>
  createAppBridge<SensorDashboardState>(set => ({
    feature: 'sensor_dashboard',
    sensorDashboardData: emptySlot,
    setSensorDashboardData: async message => set({ sensorDashboardData: slotOf(message) }),
  }));
