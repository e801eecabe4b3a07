// The page of one answer, and the state that it shares with the app.
import { useState } from 'react';
import { type BridgeState, createAppBridge } from '@/components/webview/bridge/appBridge';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';
import type { AlarmPhase } from '@/core/records/alarm';

export const typeURLRedirect = 'type.redirectURL';
export const typeAlarmRedirect = 'type.alarmRedirect';

interface URLRedirect {
  type: string;
  data: { url: string };
}

interface AlarmRedirect {
  type: string;
  data: { alarmType?: string; alarmId: number; alarmPhase: AlarmPhase } | null;
}

interface GenAIBridgeState extends BridgeState {
  chartData: unknown;
  chartType: unknown;
  chartSettings: unknown;
  isLandscape: boolean;
  tableHideKeys: unknown;
  typeChartData: string;
  chatID: string;
  urlRedirectData: URLRedirect;
  alarmRedirectData: AlarmRedirect;
  setChartData: (
    chartData: unknown,
    chartType: unknown,
    chartSettings: unknown,
    isLandscape: boolean,
    tableHideKeys: unknown,
  ) => Promise<void>;
  setURLRedirectionData: (message: URLRedirect) => Promise<void>;
  setAlarmRedirectionData: (message: AlarmRedirect) => Promise<void>;
}

const makeBridge = () =>
  createAppBridge<GenAIBridgeState>(set => ({
    feature: 'gen_ai',
    chartData: [],
    chartType: null,
    chartSettings: null,
    isLandscape: false,
    tableHideKeys: [],
    typeChartData: '',
    chatID: '',
    urlRedirectData: { type: '', data: { url: '' } },
    alarmRedirectData: { type: '', data: null },
    setChartData: async (chartData, chartType, chartSettings, isLandscape, tableHideKeys) =>
      set({ chartData, chartType, chartSettings, isLandscape, tableHideKeys }),
    setURLRedirectionData: async urlRedirectData => set({ urlRedirectData }),
    setAlarmRedirectionData: async alarmRedirectData => set({ alarmRedirectData }),
  }));

export const useGenAIWebviewBridge = () => {
  const [genAIWebviewBridge] = useState(makeBridge);
  const { WebViewWithBridge } = useWebViewBridge({ appBridge: genAIWebviewBridge });
  return { genAIWebviewBridge, WebViewWithBridge };
};
