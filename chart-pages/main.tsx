/** @jsxImportSource preact */
import { type ComponentType, render } from 'preact';
import type { BridgeFeature } from '@/components/webview/contracts/contracts';
import type { PageEnd } from './link/pageEnd';
import { connectToApp } from './link/phone';
import type { PageLink } from './link/viewLink';
import { helpOlderWebViews } from './olderWebViews';
import { pageStyle } from './styles/page';
import { Safe } from './ui/Safe';

// Imported when asked for: a page runs only the code of its own view.
const views: { [View in BridgeFeature]: () => Promise<ComponentType<{ link: PageLink<View> }>> } = {
  dashboard: async () => (await import('./views/dashboard/DashboardView')).DashboardView,
  device_data: async () => (await import('./views/deviceData/DeviceDataView')).DeviceDataView,
  sensor_dashboard: async () => (await import('./views/sensorDashboard/SensorDashboardView')).SensorDashboardView,
  va_trendline_chart: async () => (await import('./views/trendline/TrendlineView')).TrendlineView,
  waterfall: async () => (await import('./views/waterfall/WaterfallView')).WaterfallView,
  orbit_plot: async () => (await import('./views/orbit/OrbitView')).OrbitView,
  gen_ai: async () => (await import('./views/genAi/GenAiView')).GenAiView,
};

helpOlderWebViews();

const style = document.createElement('style');
style.textContent = pageStyle;
document.head.append(style);

connectToApp(end => {
  const root = document.getElementById('root');
  // The view is only known at run time, hence the cast. That app and view fit each other is checked by the contracts.
  const load = views[end.feature() as BridgeFeature] as (() => Promise<ComponentType<{ link: PageEnd }>>) | undefined;
  if (!root || !load) return;
  // Load the fonts first, because a canvas doesn't draw its texts again when they arrive.
  const type = Promise.all([400, 600].map(weight => document.fonts.load(`${weight} 12px Poppins`)));
  void Promise.all([load(), type]).then(([View]) =>
    render(
      <Safe>
        <View link={end} />
      </Safe>,
      root,
    ),
  );
});
