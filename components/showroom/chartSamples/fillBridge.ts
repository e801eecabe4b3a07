// Writes sample data of real size into a feature's shared state, in the order in which its screens do.
import type { AppBridge, BridgeFeature } from '@/components/webview/bridge/appBridge';
import type { SampleState } from './bridges';
import { dashboardWidgets } from './dashboard';
import { datapointRows } from './deviceData';
import { answerChart } from './genAi';
import { orbitPoints } from './orbit';
import { sensorAnswers, sensorWidgets } from './sensorDashboard';
import { trendlineData } from './trendline';
import { waterfallData } from './waterfall';

export type SampleBridge = AppBridge<SampleState>;

const envelope = (field: string) => (bridge: SampleBridge, type: string, data: unknown) =>
  bridge.setState({ [field]: { type, data } });

export const writeDeviceData = envelope('deviceDataContainerData');
export const writeSensorDashboard = envelope('sensorDashboardData');
export const writeTrendline = envelope('vaTrendLineChartData');
export const writeOrbit = envelope('orbitPlotData');

export const waterfallReady = (seed = 1): Record<string, unknown> => ({
  chartReadyData: {
    waterfallChartData: waterfallData({ seed }),
    yAxisUnit: 'mm/s',
    freqUnit: 'Hz',
    isMonochrome: true,
    isChartLocked: false,
    lineGap: 15,
    viewDistance: 5,
    xAxisRange: null,
    yAxisRange: null,
  },
});

export const fillBridge: Record<BridgeFeature, (bridge: SampleBridge, nowMs: number) => void> = {
  dashboard: (bridge, nowMs) => {
    const widgets = dashboardWidgets(nowMs);
    bridge.setState({ chartOptionsArray: widgets.map(() => ({})) });
    widgets.forEach((widget, index) =>
      bridge.setState(({ chartOptionsArray }) => ({
        chartOptionsArray: (chartOptionsArray as unknown[]).with(index, widget),
      })),
    );
  },
  device_data: (bridge, nowMs) => {
    writeDeviceData(bridge, 'type.chartType', 2);
    writeDeviceData(bridge, 'type.initialDatapointsDetails', { dpDetails: [] });
    writeDeviceData(bridge, 'type.initialDatapointsDetails', { dpDetails: datapointRows(nowMs) });
  },
  sensor_dashboard: (bridge, nowMs) => {
    writeSensorDashboard(bridge, 'type.SensorDashboardDataPointArray', { dataPointArray: sensorWidgets() });
    writeSensorDashboard(bridge, 'type.SensorDashboardChartDataArray', { chartDataArray: sensorAnswers(nowMs) });
  },
  va_trendline_chart: (bridge, nowMs) => {
    writeTrendline(bridge, 'type.trendlineChartUpdated', {});
    writeTrendline(bridge, 'type.trendlineChartData', trendlineData(nowMs));
  },
  waterfall: bridge => bridge.setState(waterfallReady()),
  orbit_plot: bridge =>
    writeOrbit(bridge, 'type.orbitPlotReadyData', {
      chartData: orbitPoints(0.7, 1),
      degreeValue: 40.1,
      radianValue: 0.7,
      axisFullName: 'Horizontal - Vertical',
    }),
  gen_ai: bridge =>
    bridge.setState({
      chartData: answerChart.data,
      chartType: answerChart.chartType,
      chartSettings: answerChart.settings,
    }),
};
