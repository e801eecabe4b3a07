import type { AlertLevel } from '@/core/records/device';
import { type BridgeState, createAppBridge } from '../bridge/appBridge';
import type { ChartOptions } from './chartOptions';
import { asItComes, type PostSchema, type WithSetters, withSetters } from './typing';

export const typeRemoveBatteryReplacedDevice = 'type.dashboardRemoveBatteryReplacedDevice';
export const typeNextWidgetPress = 'type.nextWidgetPress';
export const typePrevWidgetPress = 'type.prevWidgetPress';

/** Further fields reach the page as they come. */
export interface BatteryStatusRecord {
  device_id: number;
  batt_remaining: number;
  bat_accu_dpid: number;
}

/** A pressed row of a table, and what it leads to. */
export interface TableRedirection {
  redirectionFeature?: string;
  rowData?: Record<string, unknown>;
}

export interface MapBubble {
  severity: AlertLevel;
  alarmInfo: { deviceId: number | string; name?: string; age?: string; anomaly?: string | null };
}

interface DashboardFields {
  /** One record a widget: empty while it loads, or with its error, or with what is drawn. */
  chartOptionsArray: readonly ChartOptions[];
  isScrollEnabled: boolean;
  isLandscapeMode: boolean;
  isTablet: boolean;
}

/** What the page asks of the app. */
export interface DashboardCalls {
  markBatteryReplaced: (row: BatteryStatusRecord) => void;
  saveBatteryStatusReportInCSV: (report: { csvString?: string }) => void;
  openWaterfallEventBottomSheet: (widget: { chartOptionIndex: number }) => void;
  /** Asks again for what a widget could not show. */
  retryWidget: (widget: { chartOptionIndex: number }) => void;
  tableRedirection: (row: TableRedirection) => void;
  prevWidgetPressExhausted: (isFirst: boolean) => void;
  nextWidgetPressExhausted: (isLast: boolean) => void;
  playBtnPressHaptics: () => void;
  onMapChartBubbleTouch: (bubble: MapBubble) => void;
  /** "bubble" asks about the marks, anything else about the map. */
  onMapChartInfoTouch: (kind: string) => void;
}

export interface DashboardPosts {
  [typeRemoveBatteryReplacedDevice]: { deviceId: number | string };
  [typeNextWidgetPress]: null;
  [typePrevWidgetPress]: null;
}

export const dashboardPosts: PostSchema<DashboardPosts> = {
  [typeRemoveBatteryReplacedDevice]: asItComes,
  [typeNextWidgetPress]: asItComes,
  [typePrevWidgetPress]: asItComes,
};

export type DashboardState = BridgeState & { feature: 'dashboard' } & WithSetters<DashboardFields> & DashboardCalls;

export const createDashboardBridge = (makeCalls: (get: () => DashboardState) => DashboardCalls) =>
  createAppBridge<DashboardState>((set, get) => ({
    feature: 'dashboard',
    ...withSetters<DashboardFields>(
      { chartOptionsArray: [], isScrollEnabled: false, isLandscapeMode: false, isTablet: false },
      set,
    ),
    ...makeCalls(get),
  }));
