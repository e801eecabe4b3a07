// What the trendline page is told, so that it shows traces only.
import { Colors } from '@/components/theme/Colors';
import * as types from '@/components/webview/chartPage/messages';
import type {
  LegendHeightMode,
  TrendlineData,
  TrendlineToPage,
  VATraceSeries,
  VATrendlineSeries,
} from '@/components/webview/contracts/trendline';
import type { MessageOf } from '@/components/webview/contracts/typing';
import type { FetchStatus } from '@/core/reducer';

/** The page expects at least one trendline, so it gets one without points. */
const placeholder: VATrendlineSeries = {
  nbDPID: '-1',
  deviceID: -1,
  color: Colors.transparent,
  name: '',
  nbDpidKey: '-1',
  index: 1,
  speedHzList: [],
  data: [],
  eventIDs: [],
  chartCustomizationType: 'trends',
};

const emptyTrendlineChartData: TrendlineData = {
  trendlineDPIDData: [placeholder],
  yAxisUnit: '',
  peakFrequency: -1,
  freqUnit: 'CPM',
  currentValueType: 'Peak',
  targetValueType: 'Peak',
  selectedEventID: null,
  selectedSeriesNBDpidKeys: [],
};

const failure = (errorText: string): MessageOf<TrendlineToPage> => ({
  type: types.typeTrendlineChartErrorData,
  data: { errorText },
});

export const chartMessages = (
  status: FetchStatus,
  series: readonly VATraceSeries[],
  legendHeightMode: LegendHeightMode,
): MessageOf<TrendlineToPage>[] => {
  if (status === 'ERROR') return [failure('Failed to fetch trends data')];
  if (status !== 'SUCCESS') return [{ type: types.typeResetChartData, data: {} }];
  const chart = { type: types.typeTrendlineChartData, data: { ...emptyTrendlineChartData, legendHeightMode } } as const;
  if (series.length === 0) return [chart, failure('No data available')];
  // The traces are sent first. A chart without any would show "no data" for a moment.
  return [{ type: types.typeTraceChartDataUpdated, data: { traceChartData: series, forceMergeYAxis: true } }, chart];
};
