// The shared state of each view, as its own screens make it, with an ear for what the page asks.
import type { AppBridge, BridgeState } from '@/components/webview/bridge/appBridge';
import type { BridgeFeature, Contracts } from '@/components/webview/contracts/contracts';
import { createDashboardBridge, type DashboardCalls } from '@/components/webview/contracts/dashboard';
import { createDeviceDataBridge } from '@/components/webview/contracts/deviceData';
import { createAnswerBridge } from '@/components/webview/contracts/genAi';
import { createOrbitBridge } from '@/components/webview/contracts/orbitPlot';
import { createSensorDashboardBridge } from '@/components/webview/contracts/sensorDashboard';
import { createTrendlineBridge } from '@/components/webview/contracts/trendline';
import { createWaterfallBridge } from '@/components/webview/contracts/waterfall';

export type Told = (method: string, ...args: unknown[]) => void;
export type ViewBridge<View extends BridgeFeature> = AppBridge<Contracts[View]['state']>;

/** Writes one field as the app does, which is no call of the page. */
export const writerOf =
  <State extends BridgeState, Name extends keyof State>(bridge: AppBridge<State>, field: Name) =>
  (value: State[Name]): void =>
    bridge.setState({ [field]: value } as unknown as Partial<State>);

/**
 * Stands in wherever a handler or an ear is required but has nothing to do.
 */
const nothing = () => undefined;

/**
 * These handlers can stay empty, because the ear that sampleBridge adds around the methods tells
 * of the calls.
 */
const dashboardCalls: DashboardCalls = {
  markBatteryReplaced: nothing,
  saveBatteryStatusReportInCSV: nothing,
  openWaterfallEventBottomSheet: nothing,
  retryWidget: nothing,
  tableRedirection: nothing,
  prevWidgetPressExhausted: nothing,
  nextWidgetPressExhausted: nothing,
  playBtnPressHaptics: nothing,
  onMapChartBubbleTouch: nothing,
  onMapChartInfoTouch: nothing,
};

/**
 * The mapped type asks for a maker for each feature, so a new feature doesn't compile until it has
 * one here.
 */
const makers: { [View in BridgeFeature]: () => ViewBridge<View> } = {
  dashboard: () => createDashboardBridge(() => dashboardCalls),
  device_data: createDeviceDataBridge,
  sensor_dashboard: createSensorDashboardBridge,
  va_trendline_chart: createTrendlineBridge,
  waterfall: () => createWaterfallBridge(nothing),
  orbit_plot: createOrbitBridge,
  gen_ai: createAnswerBridge,
};

/**
 * The state holds data and methods side by side; this picks the methods, so that data fields
 * aren't wrapped.
 */
const isMethod = (entry: [string, unknown]): entry is [string, (...args: unknown[]) => unknown] =>
  typeof entry[1] === 'function';

/**
 * Makes a feature's real bridge and swaps each method found in its first state for one that also
 * tells its name and arguments. Methods put into the state later are not heard.
 */
export const sampleBridge = <View extends BridgeFeature>(view: View, told: Told = nothing): ViewBridge<View> => {
  const bridge: ViewBridge<View> = makers[view]();
  const heard = Object.entries(bridge.getState())
    .filter(isMethod)
    .map(([name, method]) => [
      name,
      async (...args: unknown[]) => {
        // The original comes first, so that its changes are done when the ear hears of the call.
        // If it throws or rejects, nothing is told and the caller gets the rejection. Its result
        // is dropped: the wrapped method resolves to undefined.
        await method(...args);
        told(name, ...args);
      },
    ]);
  // Just the wrapped methods are written; the data fields keep their first values.
  bridge.setState(Object.fromEntries(heard) as Partial<Contracts[View]['state']>);
  return bridge;
};
