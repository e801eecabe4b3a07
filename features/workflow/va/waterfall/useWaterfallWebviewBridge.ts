// The page of one waterfall screen, and what the screen tells it beside the shared state.
import { useMemo, useState } from 'react';
import { typeFrequencyUnitChange, typeResetChartData } from '@/components/webview/chartPage/messages';
import { createWaterfallBridge, waterfallPosts } from '@/components/webview/contracts/waterfall';
import { default3DConfig, defaultView } from '@/components/webview/contracts/waterfallView';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';
import type { HeldView } from './chartConfig';

export const useWaterfallWebviewBridge = (view: HeldView) => {
  const [waterfallWebviewBridge] = useState(() => createWaterfallBridge(view.change));
  const { WebViewWithBridge, postMessage } = useWebViewBridge({
    appBridge: waterfallWebviewBridge,
    postMessageSchema: waterfallPosts,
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
