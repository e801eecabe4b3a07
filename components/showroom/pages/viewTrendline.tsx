/*
 * Shows the trendline chart page with controls for the messages it must handle: an added trace, a
 * change of value type or unit, a reload and an error. All of them go through one writer bound to
 * a single field of the bridge.
 */
import { ChartStage } from '@/components/showroom/chartPages/ChartStage';
import { useSampleChart } from '@/components/showroom/chartPages/useSampleChart';
import { writerOf } from '@/components/showroom/chartSamples/bridges';
import { traceData, trendlineData } from '@/components/showroom/chartSamples/trendline';

export const TrendlineViewPage = () => {
  const { bridge, lastCall, WebViewWithBridge } = useSampleChart('va_trendline_chart');
  const tell = writerOf(bridge, 'vaTrendLineChartData');
  const controls = {
    'Add trace': () => tell({ type: 'type.traceChartDataUpdated', data: { traceChartData: traceData(Date.now()) } }),
    RMS: () => tell({ type: 'type.valueTypeChange', data: { valueType: 'RMS' } }),
    CPM: () => tell({ type: 'type.frequencyUnitChange', data: { frequencyUnit: 'CPM' } }),
    'New data': () => {
      // Clears first and sends 300 as the sample size half a second later, so the state between
      // reset and data can be seen.
      tell({ type: 'type.resetChartData', data: {} });
      setTimeout(() => tell({ type: 'type.trendlineChartData', data: trendlineData(Date.now(), 300) }), 500);
    },
    Error: () => tell({ type: 'type.trendlineChartError', data: { errorText: 'Failed to fetch trends data' } }),
  };
  return (
    <ChartStage controls={controls} lastCall={lastCall}>
      <WebViewWithBridge errorId="VA trendline graph" />
    </ChartStage>
  );
};
