// What most option records of the dashboards have in common.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
/**
 * Spreading this object copies its top level only, so the nested objects are shared by the records
 * built from it. Changing one in place would change the others too.
 */
export const optionFrame = {
  accessibility: { enabled: false },
  lang: { noData: 'No data found' },
  title: { text: '' },
  credits: { enabled: false },
  chart: { animation: false, zoomType: 'x' },
  time: { useUTC: false },
  rangeSelector: { enabled: true, inputEnabled: false, buttons: [{ type: 'all', text: 'Reset' }] },
  scrollbar: { liveRedraw: false },
  navigator: { enabled: true, adaptToUpdatedData: false, xAxis: { type: 'linear', labels: {} } },
};

/**
 * The chart part is merged by hand, since a plain chart key would replace the frame's and lose
 * animation and zoomType. Because own comes last it wins, and a chart inside it replaces the
 * merged one whole, type included.
 */
export const cartesian = (type: string, chartTitle: string, own: Record<string, unknown>): ChartOptions => ({
  ...optionFrame,
  chartTitle,
  chart: { ...optionFrame.chart, type, options3d: { alpha: 10, depth: 20, beta: 40, axisLabelPosition: 'auto' } },
  ...own,
});
