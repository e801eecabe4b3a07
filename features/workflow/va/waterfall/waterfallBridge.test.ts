/*
 * Feeds a bridge with reports as the page would send them and checks two results: the state that
 * the bridge keeps, and the chart data built from that state together with the held view.
 */
import { createWaterfallBridge } from '@/components/webview/contracts/waterfall';
import { chartReadyData } from './chartReadyData';
import { holdView } from './chartConfig';

const data = { plotDataArray: [], eventArray: [] };

// A max of 99.9999 rounds to 100, a missing max becomes 0, and a limit of -3 is raised to 0.
it('takes ranges of the page to three decimals, and no limit below 0', async () => {
  const { getState } = createWaterfallBridge(() => undefined);
  await getState().setXAxisRangeData({ min: 1.23456, max: 99.9999 });
  await getState().setXAxisRangeLimitData({ min: -3, max: 12.3456 });
  await getState().setYAxisRangeData({ min: 0.5 });
  expect(getState()).toMatchObject({
    xAxisRange: { min: 1.235, max: 100 },
    xAxisRangeLimit: { min: 0, max: 12.346 },
    yAxisRange: { min: 0.5, max: 0 },
  });
});

it('draws new data as the user has turned the chart, with the ranges that he set himself', async () => {
  const view = holdView();
  const bridge = createWaterfallBridge(view.change);
  await bridge.getState().setOnRotationEnd({ alpha: 30, beta: 12 });
  bridge.setState({
    xAxisRange: { min: 0, max: 50 },
    yAxisRange: { min: 0, max: 1 },
    isYRangeManuallySet: true,
    lineGap: 20,
  });
  // The X range is set but not flagged as manual, so it comes out as null, while the flagged Y
  // range survives. A null unit is shown as 'unit'.
  const settings = { frequencyUnit: 'CPM' } as const;
  expect(chartReadyData(data, null, settings, bridge.getState(), view.get())).toMatchObject({
    alpha: 30,
    beta: 12,
    lineGap: 20,
    xAxisRange: null,
    yAxisRange: { min: 0, max: 1 },
    yAxisUnit: 'unit',
  });
  await bridge.getState().onResetYZoom();
  expect(chartReadyData(data, null, settings, bridge.getState(), view.get())).toMatchObject({ yAxisRange: null });
});
