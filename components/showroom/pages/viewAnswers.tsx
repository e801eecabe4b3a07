/*
 * Shows the chart page for generated answers with two sample answers, one chart and one table. A
 * control writes the chosen sample into the bridge's state, which is how the page receives it.
 */
import { ChartStage } from '@/components/showroom/chartPages/ChartStage';
import { useSampleChart } from '@/components/showroom/chartPages/useSampleChart';
import { answerChart, answerTable } from '@/components/showroom/chartSamples/genAi';

export const AnswersViewPage = () => {
  const { bridge, lastCall, WebViewWithBridge } = useSampleChart('gen_ai');
  // Both write chartData and chartType; the chart adds its settings, the table the keys to hide.
  const controls = {
    Chart: () =>
      bridge.setState({
        chartData: answerChart.data,
        chartType: answerChart.chartType,
        chartSettings: answerChart.settings,
      }),
    Table: () =>
      bridge.setState({
        chartData: answerTable.data,
        chartType: answerTable.chartType,
        tableHideKeys: answerTable.hideKeys,
      }),
  };
  return (
    <ChartStage controls={controls} lastCall={lastCall}>
      <WebViewWithBridge errorId="GenAI Bot Webview id = 1" initialIsWVLoaded scrollEnabled />
    </ChartStage>
  );
};
