import { renderHook } from '@testing-library/react-native';
import { holdView } from './chartConfig';
import { chartReadyData } from './chartReadyData';
import { useWaterfallWebviewBridge } from './useWaterfallWebviewBridge';

jest.mock('@/components/webview/useWebViewBridge', () => ({
  useWebViewBridge: () => ({ postMessage: () => undefined }),
}));

it('tells a page that the phone has loaded anew how the data are looked at by now', async () => {
  const view = holdView();
  const { result } = renderHook(() => useWaterfallWebviewBridge(view));
  const { waterfallWebviewBridge: bridge, setFrequencyUnit } = result.current;
  const data = { plotDataArray: [], eventArray: [] };
  const settings = { frequencyUnit: 'Orders' } as const;
  bridge.setState({ chartReadyData: chartReadyData(data, 'G', settings, bridge.getState(), view.get()) });
  setFrequencyUnit('CPM');
  await bridge.getState().setOnRotationEnd({ alpha: 9, beta: 2 });
  expect(bridge.getState().chartReadyData).toMatchObject({ freqUnit: 'CPM', alpha: 9, beta: 2 });
});
