// The trendline page of one screen, and the state that it shares with the app.
import { useState } from 'react';
import { type BridgeEnvelope, type BridgeState, createAppBridge } from '@/components/webview/bridge/appBridge';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';

export interface VATrendlineBridgeState extends BridgeState {
  vaTrendLineChartData: BridgeEnvelope;
  vaTrendLineTraceStatus: 'INIT' | 'PROGRESS' | 'SUCCESS';
  setVATrendLineChartData: (message: BridgeEnvelope) => Promise<void>;
  setVATrendLineTraceStatus: (status: VATrendlineBridgeState['vaTrendLineTraceStatus']) => Promise<void>;
}

const makeBridge = () =>
  createAppBridge<VATrendlineBridgeState>(set => ({
    feature: 'va_trendline_chart',
    vaTrendLineChartData: { type: null, data: null },
    vaTrendLineTraceStatus: 'INIT',
    setVATrendLineChartData: async ({ type, data }) => set({ vaTrendLineChartData: { type, data } }),
    setVATrendLineTraceStatus: async status => set({ vaTrendLineTraceStatus: status }),
  }));

export const useVATrendLineChartWebviewBridge = () => {
  const [vaTrendLineChartWebviewBridge] = useState(makeBridge);
  const { WebViewWithBridge } = useWebViewBridge({ appBridge: vaTrendLineChartWebviewBridge });
  return { vaTrendLineChartWebviewBridge, WebViewWithBridge };
};
