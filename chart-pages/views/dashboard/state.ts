// What the app has told the dashboard, and which widget shows when there is room for one.
import type { DashboardPosts, DashboardState as Shared } from '@/components/webview/contracts/dashboard';
import { handle, type Handlers, type ViewEvent } from '../../link/viewLink';
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';

export interface DashboardState {
  widgets: readonly ChartOptions[];
  isScrollEnabled: boolean;
  isLandscape: boolean;
  isTablet: boolean;
  shown: number;
  /** For each list of batteries, the devices whose battery was replaced since that list arrived. */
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

const withoutDevice = (state: DashboardState, deviceId: number | string): DashboardState => {
  const replaced = new Map(state.replaced);
  for (const widget of state.widgets) {
    if (widget.chart?.type === 'battery_status')
      replaced.set(widget, new Set([...(replaced.get(widget) ?? []), String(deviceId)]));
  }
  return { ...state, replaced };
};

const withFields = (state: DashboardState, fields: Partial<Shared>): DashboardState => {
  const {
    chartOptionsArray: widgets = state.widgets,
    isLandscapeMode: isLandscape = state.isLandscape,
    isScrollEnabled = state.isScrollEnabled,
    isTablet = state.isTablet,
  } = fields;
  return moved({ ...state, widgets, isLandscape, isScrollEnabled, isTablet }, 0);
};

const posts: Handlers<DashboardState, DashboardPosts> = {
  'type.nextWidgetPress': state => moved(state, 1),
  'type.prevWidgetPress': state => moved(state, -1),
  'type.dashboardRemoveBatteryReplacedDevice': (state, { deviceId }) => withoutDevice(state, deviceId),
};

export const reduceDashboard = (state: DashboardState, event: ViewEvent<'dashboard'>): DashboardState =>
  event.kind === 'fields' ? withFields(state, event.fields) : handle(posts, state, event);
