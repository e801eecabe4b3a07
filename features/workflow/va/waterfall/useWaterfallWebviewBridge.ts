// The page of one waterfall screen, and what the screen tells it beside the shared state.
import { useMemo, useState } from 'react';
import { typeFrequencyUnitChange, typeResetChartData } from '@/components/webview/chartPage/messages';
import { createWaterfallBridge, type WaterfallDrawing, waterfallPosts } from '@/components/webview/contracts/waterfall';
import { default3DConfig, defaultView, type WaterfallView } from '@/components/webview/contracts/waterfallView';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';
import type { HeldView } from './chartConfig';

/**
 * Phones end pages and load them anew. Such a page hears the last data again, but nothing that was posted or turned
 * since: so that is kept with the data.
 */
const createBridge = (view: HeldView) => {
  const keep = (change: Partial<WaterfallDrawing>) => {
    const { chartReadyData } = bridge.getState();
    if (chartReadyData && 'freqUnit' in chartReadyData) Object.assign(chartReadyData, change);
  };
  const keepView = (change: Partial<WaterfallView>) => {
    view.change(change);
    keep(change);
  };
  const bridge = createWaterfallBridge(keepView);
  return { bridge, keep, keepView };
};

export const useWaterfallWebviewBridge = (view: HeldView) => {
  const [{ bridge: waterfallWebviewBridge, keep, keepView }] = useState(() => createBridge(view));
  const { WebViewWithBridge, postMessage } = useWebViewBridge({
    appBridge: waterfallWebviewBridge,
    postMessageSchema: waterfallPosts,
  });
  const operations = useMemo(
    () => ({
      resetChartData: () => postMessage(typeResetChartData),
      setFrequencyUnit: (freqUnit: string) => {
        keep({ freqUnit });
        postMessage(typeFrequencyUnitChange, freqUnit);
      },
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
        keepView(defaultView);
      },
    }),
    [postMessage, waterfallWebviewBridge, keep, keepView],
  );
  return { waterfallWebviewBridge, WebViewWithBridge, ...operations };
};
