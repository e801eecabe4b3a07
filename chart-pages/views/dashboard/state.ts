// What the app has told the dashboard, and which widget shows when there is room for one.
import { isRecord } from '@/core/utils/records';
import type { LinkEvent } from '../../link/pageEnd';
import type { ChartOptions } from '../../records/types';

export interface DashboardState {
  widgets: readonly ChartOptions[];
  isScrollEnabled: boolean;
  isLandscape: boolean;
  isTablet: boolean;
  shown: number;
  /** Devices whose battery was replaced since a widget's list came, by that list's record. */
  replaced: ReadonlyMap<ChartOptions, ReadonlySet<string>>;
}

export const initialDashboard: DashboardState = {
  widgets: [],
  isScrollEnabled: false,
  isLandscape: false,
  isTablet: false,
  shown: 0,
  replaced: new Map(),
};

const moved = (state: DashboardState, by: number): DashboardState => ({
  ...state,
  shown: Math.min(Math.max(0, state.shown + by), Math.max(0, state.widgets.length - 1)),
});

const withoutDevice = (state: DashboardState, deviceId: unknown): DashboardState => {
  const replaced = new Map(state.replaced);
  for (const widget of state.widgets) {
    if (widget.chart?.type === 'battery_status')
      replaced.set(widget, new Set([...(replaced.get(widget) ?? []), String(deviceId)]));
  }
  return { ...state, replaced };
};

const withFields = (state: DashboardState, fields: Record<string, unknown>): DashboardState => {
  const { chartOptionsArray, isScrollEnabled, isLandscapeMode, isTablet } = fields;
  const widgets = Array.isArray(chartOptionsArray)
    ? (chartOptionsArray.map(widget => (isRecord(widget) ? widget : {})) as ChartOptions[])
    : state.widgets;
  const next = {
    ...state,
    widgets,
    isScrollEnabled: typeof isScrollEnabled === 'boolean' ? isScrollEnabled : state.isScrollEnabled,
    isLandscape: typeof isLandscapeMode === 'boolean' ? isLandscapeMode : state.isLandscape,
    isTablet: typeof isTablet === 'boolean' ? isTablet : state.isTablet,
  };
  return moved(next, 0);
};

export const reduceDashboard = (state: DashboardState, event: LinkEvent): DashboardState => {
  if (event.kind === 'fields') return withFields(state, event.fields);
  if (event.kind !== 'post') return state;
  switch (event.type) {
    case 'type.nextWidgetPress':
      return moved(state, 1);
    case 'type.prevWidgetPress':
      return moved(state, -1);
    case 'type.dashboardRemoveBatteryReplacedDevice':
      return withoutDevice(state, isRecord(event.data) ? event.data.deviceId : event.data);
    default:
      return state;
  }
};
