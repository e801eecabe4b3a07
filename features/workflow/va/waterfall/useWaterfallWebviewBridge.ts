// The page of one waterfall screen, and what the screen tells it beside the shared state.
import { useMemo, useState } from 'react';
import { typeFrequencyUnitChange, typeResetChartData } from '@/components/webview/chartPage/messages';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';
import { default3DConfig, defaultView, type HeldView } from './chartConfig';
import { createWaterfallBridge } from './waterfallBridge';

const passOn = { validate: (data: unknown) => data };
const postMessageSchema = {
  [typeResetChartData]: passOn,
  'type.resetXZoom': passOn,
  'type.resetYZoom': passOn,
  'type.reset3DView': passOn,
  [typeFrequencyUnitChange]: passOn,
} as const;

export const useWaterfallWebviewBridge = (view: HeldView) => {
  const [waterfallWebviewBridge] = useState(() => createWaterfallBridge(view));
  const { WebViewWithBridge, postMessage } = useWebViewBridge({
    appBridge: waterfallWebviewBridge,
    postMessageSchema,
  });
  const operations = useMemo(
    () => ({
      resetChartData: () => postMessage(typeResetChartData),
      setFrequencyUnit: (unit: string) => postMessage(typeFrequencyUnitChange, unit),
      resetXZoom: () => {
        postMessage('type.resetXZoom');
        waterfallWebviewBridge.setState({ isXRangeManuallySet: false });
      },
      resetYZoom: () => {
        postMessage('type.resetYZoom');
        waterfallWebviewBridge.setState({ isYRangeManuallySet: false });
      },
      reset3DView: () => {
        const { viewDistance, lineGap } = default3DConfig;
        waterfallWebviewBridge.setState({ viewDistance, lineGap });
        postMessage('type.reset3DView', defaultView);
        view.change(defaultView);
      },
    }),
    [postMessage, waterfallWebviewBridge, view],
  );
  return { waterfallWebviewBridge, WebViewWithBridge, ...operations };
};
