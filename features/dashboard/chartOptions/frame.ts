// What most charts have in common.
import { dashboardRangeSelectorConfig } from './presets';

export const noData = {
  lang: { noData: 'No data found' },
  noData: { style: { fontWeight: 'bold', fontSize: '15px' } },
};

export const quiet = { accessibility: { enabled: false }, credits: { enabled: false }, title: { text: '' } };

export const resetZoomButton = { position: { x: 0, y: 0 } };

/** For charts that may be zoomed along their x axis. */
export const zoomable = {
  rangeSelector: dashboardRangeSelectorConfig,
  scrollbar: { liveRedraw: false },
  navigator: { enabled: true, adaptToUpdatedData: false, xAxis: { type: 'linear', labels: {} } },
};

/** Lines are zoomed by the buttons below them alone. */
export const lineFrame = { ...quiet, ...noData, ...zoomable, chart: { animation: false, zoomType: 'x' } };

export const chartFrame = {
  ...lineFrame,
  chart: { ...lineFrame.chart, resetZoomButton },
  time: { useUTC: false },
};
