/*
 * Mounts the hook in a screen that draws nothing, with a real bridge and empty functions for the
 * messages to the page. Settings and data are dispatched to the store, and the result is read from
 * the bridge. The steps share one bridge, so their order matters.
 */
import { act } from '@testing-library/react-native';
import { createWaterfallBridge } from '@/components/webview/contracts/waterfall';
import { renderInApp } from '@/test/render';
import { VAMasterControllerActions as Controller } from '../controller/actions';
import type { FrequencyUnit } from '../constants';
import { holdView } from './chartConfig';
import { useWaterfallData } from './useWaterfallData';
import type { useWaterfallWebviewBridge } from './useWaterfallWebviewBridge';

it('keeps ranges for new data, but not for those in another unit', () => {
  const view = holdView();
  const bridge = createWaterfallBridge(view.change);
  const nothing = () => undefined;
  const page = { waterfallWebviewBridge: bridge, resetChartData: nothing, setFrequencyUnit: nothing };
  const Screen = () => {
    useWaterfallData(page as unknown as ReturnType<typeof useWaterfallWebviewBridge>, view);
    return null;
  };
  const { dispatch } = renderInApp(<Screen />);
  const drawnIn = (unit: string, frequencyUnit: FrequencyUnit) => {
    const actions = [
      Controller.modifyVASetting('yAxisUnit', unit),
      Controller.modifyVASetting('frequencyUnit', frequencyUnit),
      Controller.vaSettingApplied(['yAxisUnit', 'frequencyUnit']),
      Controller.waterfallChartDataLoading(),
      Controller.waterfallChartDataReady({ plotDataArray: [[[0, 1]]], eventArray: [] }, unit),
    ];
    // Each action gets its own act, so the effects that clear the manual flags for a new unit have
    // run before the data arrives.
    for (const action of actions) act(() => dispatch(action));
    return bridge.getState().chartReadyData;
  };
  drawnIn('G', 'Hz');
  const range = { min: 0, max: 0.5 };
  bridge.setState({ xAxisRange: range, isXRangeManuallySet: true, yAxisRange: range, isYRangeManuallySet: true });
  // Hz and CPM count alike for the hook, so the X flag survives. The numbers stay unconverted
  // here, since no page is running.
  expect(drawnIn('G', 'CPM')).toMatchObject({ xAxisRange: range, yAxisRange: range });
  expect(drawnIn('inches/second', 'CPM')).toMatchObject({ xAxisRange: range, yAxisRange: null });
  // Only the switch to or from Orders clears the X flag.
  expect(drawnIn('inches/second', 'Orders')).toMatchObject({ xAxisRange: null });
});
