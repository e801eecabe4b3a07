// Widgets that the page draws by itself from what their queries found: batteries, alarms on a map, spectra of events.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { settings as appSettings } from '@/core/config/settings';
import { batteryThreshold, type BatteryWidgetQuery } from '../queries/battery';
import type { WaterfallWidgetResult } from '../queries/waterfall/types';
import type { ChartSettings } from './types';

/**
 * `data` is passed through untouched, an empty list too; the message is added in either case.
 */
export const getBatteryStatusSettings = (
  data: unknown,
  query: BatteryWidgetQuery | undefined,
  canUpdateDevice: boolean,
): ChartOptions => {
  // The number comes from the query, so text and list agree: 1 gives "1 day", 30 gives "30 days".
  const days = batteryThreshold(query);
  return {
    chart: { type: 'battery_status' },
    data,
    noDeviceMessage: `No devices needs battery replacement in next ${days} day${days > 1 ? 's' : ''}`,
    canUpdateDevice,
  };
};

/**
 * The settings go along whole, because the page does the drawing. The key comes from the app's
 * configuration, not from the widget.
 */
export const getMapChartWidgetSettings = (data: unknown, settings: ChartSettings): ChartOptions => ({
  chart: { type: 'map' },
  data,
  chartSettings: settings,
  googleMapAPIJsKey: appSettings.MAPS_API_KEY,
});

/**
 * The remaining fields are spread last, so one named `chart` or `data` would replace the line
 * above it.
 */
export const getWaterfallWidgetSettings = ({ chartData, ...shown }: WaterfallWidgetResult): ChartOptions => ({
  chart: { type: 'waterfall' },
  data: chartData,
  ...shown,
});
