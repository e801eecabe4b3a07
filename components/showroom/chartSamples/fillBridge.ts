// Writes sample data of real size into a feature's shared state, in the order in which its screens do.
import type { BridgeFeature } from '@/components/webview/contracts/contracts';
import { emptyInitialDatapointDetails } from '@/components/webview/contracts/deviceData';
import type { WaterfallFields } from '@/components/webview/contracts/waterfall';
import { defaultView } from '@/components/webview/contracts/waterfallView';
import { ChartType } from '@/core/config/enums';
import { type ViewBridge, writerOf } from './bridges';
import { dashboardWidgets } from './dashboard';
import { datapointRows } from './deviceData';
import { answerChart } from './genAi';
import { orbitOf } from './orbit';
import { sensorAnswers, sensorWidgets } from './sensorDashboard';
import { trendlineData } from './trendline';
import { waterfallData } from './waterfall';

/**
 * Returns the fields instead of writing them, so that a caller can choose another seed and write
 * them itself. The settings after defaultView win over fields of the same name in it.
 */
export const waterfallReady = (seed = 1): Pick<WaterfallFields, 'chartReadyData'> => ({
  chartReadyData: {
    waterfallChartData: waterfallData({ seed }),
    ...defaultView,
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

/**
 * The time is passed in, so that all times of one filling are counted from the same moment. The
 * last three features have no use for it.
 */
export const fillBridge: { [View in BridgeFeature]: (bridge: ViewBridge<View>, nowMs: number) => void } = {
  dashboard: (bridge, nowMs) => {
    const widgets = dashboardWidgets(nowMs);
    // An empty object holds the place of each widget first. It is needed, as with() throws for an
    // index outside the array.
    bridge.setState({ chartOptionsArray: widgets.map(() => ({})) });
    // Each widget is a write of its own. The function form starts from the array that the previous
    // write left, so no widget is lost, and with() returns a new array instead of changing the old
    // one.
    widgets.forEach((widget, index) =>
      bridge.setState(({ chartOptionsArray }) => ({
        chartOptionsArray: chartOptionsArray.with(index, widget),
      })),
    );
  },
  // The field holds one message at a time, so each write replaces the one before, and the order
  // matters: chart type, then empty details, then the rows. Written the other way round, the empty
  // details would be what remains.
  device_data: (bridge, nowMs) => {
    const tell = writerOf(bridge, 'deviceDataContainerData');
    tell({ type: 'type.chartType', data: ChartType.LIVE });
    tell({ type: 'type.initialDatapointsDetails', data: emptyInitialDatapointDetails });
    tell({ type: 'type.initialDatapointsDetails', data: { dpDetails: datapointRows(nowMs) } });
  },
  // Here too the last message stays in the field: first the widgets, then the data for their
  // charts.
  sensor_dashboard: (bridge, nowMs) => {
    const tell = writerOf(bridge, 'sensorDashboardData');
    tell({ type: 'type.SensorDashboardDataPointArray', data: { dataPointArray: sensorWidgets() } });
    tell({ type: 'type.SensorDashboardChartDataArray', data: { chartDataArray: sensorAnswers(nowMs) } });
  },
  va_trendline_chart: (bridge, nowMs) => {
    const tell = writerOf(bridge, 'vaTrendLineChartData');
    tell({ type: 'type.trendlineChartUpdated', data: {} });
    tell({ type: 'type.trendlineChartData', data: trendlineData(nowMs) });
  },
  // The whole view goes in with one write, so data and settings arrive together.
  waterfall: bridge => bridge.setState(waterfallReady()),
  orbit_plot: bridge => writerOf(bridge, 'orbitPlotData')(orbitOf(0, 'Horizontal - Vertical')),
  gen_ai: bridge =>
    bridge.setState({
      chartData: answerChart.data,
      chartType: answerChart.chartType,
      chartSettings: answerChart.settings,
    }),
};
