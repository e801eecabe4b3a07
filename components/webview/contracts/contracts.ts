// Every view of the bridge page, by the name under which its app side asks for it.
import type { DashboardPosts, DashboardState } from './dashboard';
import type { DeviceDataState } from './deviceData';
import type { AnswerState } from './genAi';
import type { OrbitState } from './orbitPlot';
import type { SensorDashboardState } from './sensorDashboard';
import type { TrendlineState } from './trendline';
import type { WaterfallPosts, WaterfallState } from './waterfall';

/** The state that both sides share, and the messages that no field of it keeps. */
export interface Contracts {
  dashboard: { state: DashboardState; posts: DashboardPosts };
  device_data: { state: DeviceDataState; posts: never };
  sensor_dashboard: { state: SensorDashboardState; posts: never };
  va_trendline_chart: { state: TrendlineState; posts: never };
  waterfall: { state: WaterfallState; posts: WaterfallPosts };
  orbit_plot: { state: OrbitState; posts: never };
  gen_ai: { state: AnswerState; posts: never };
}

export type BridgeFeature = keyof Contracts;
