// The trendline page of one screen, and the state that it shares with the app.
import { useState } from 'react';
import { createTrendlineBridge } from '@/components/webview/contracts/trendline';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';

export const useVATrendLineChartWebviewBridge = () => {
  const [vaTrendLineChartWebviewBridge] = useState(createTrendlineBridge);
  const { WebViewWithBridge } = useWebViewBridge({ appBridge: vaTrendLineChartWebviewBridge });
  return { vaTrendLineChartWebviewBridge, WebViewWithBridge };
};
