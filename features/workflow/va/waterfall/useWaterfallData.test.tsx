import { act } from '@testing-library/react-native';
import { createWaterfallBridge } from '@/components/webview/contracts/waterfall';
import { renderInApp } from '@/test/render';
import { VAMasterControllerActions as Controller } from '../controller/actions';
import { holdView } from './chartConfig';
import { useWaterfallData } from './useWaterfallData';
import type { useWaterfallWebviewBridge } from './useWaterfallWebviewBridge';

it('keeps a range of amplitudes for new data, but not for those in another unit', () => {
  const view = holdView();
  const bridge = createWaterfallBridge(view.change);
  const nothing = () => undefined;
  const page = { waterfallWebviewBridge: bridge, resetChartData: nothing, setFrequencyUnit: nothing };
  const Screen = () => {
    useWaterfallData(page as unknown as ReturnType<typeof useWaterfallWebviewBridge>, view);
    return null;
  };
  const { dispatch } = renderInApp(<Screen />);
  const drawnIn = (unit: string) => {
    const actions = [
      Controller.modifyVASetting('yAxisUnit', unit),
      Controller.vaSettingApplied(['yAxisUnit']),
      Controller.waterfallChartDataLoading(),
      Controller.waterfallChartDataReady({ plotDataArray: [[[0, 1]]], eventArray: [] }, unit),
    ];
    for (const action of actions) act(() => dispatch(action));
    return bridge.getState().chartReadyData;
  };
  drawnIn('G');
  const yAxisRange = { min: 0, max: 0.5 };
  bridge.setState({ yAxisRange, isYRangeManuallySet: true });
  expect(drawnIn('G')).toMatchObject({ yAxisRange });
  expect(drawnIn('inches/second')).toMatchObject({ yAxisRange: null });
});
