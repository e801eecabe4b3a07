import { ChartStage } from '@/components/showroom/chartPages/ChartStage';
import { useSampleChart } from '@/components/showroom/chartPages/useSampleChart';
import { writeTrendline } from '@/components/showroom/chartSamples/fillBridge';
import { traceData, trendlineData } from '@/components/showroom/chartSamples/trendline';

export const TrendlineViewPage = () => {
  const { bridge, lastCall, WebViewWithBridge } = useSampleChart('va_trendline_chart');
  const controls = {
    'Add trace': () => writeTrendline(bridge, 'type.traceChartDataUpdated', { traceChartData: traceData(Date.now()) }),
    RMS: () => writeTrendline(bridge, 'type.valueTypeChange', { valueType: 'RMS' }),
    CPM: () => writeTrendline(bridge, 'type.frequencyUnitChange', { frequencyUnit: 'CPM' }),
    'New data': () => {
      writeTrendline(bridge, 'type.resetChartData', {});
      setTimeout(() => writeTrendline(bridge, 'type.trendlineChartData', trendlineData(Date.now(), 300)), 500);
    },
    Error: () => writeTrendline(bridge, 'type.trendlineChartError', { errorText: 'Failed to fetch trends data' }),
  };
  return (
    <ChartStage controls={controls} lastCall={lastCall}>
      <WebViewWithBridge errorId="VA trendline graph" />
    </ChartStage>
  );
};
