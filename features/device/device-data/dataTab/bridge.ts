// What the tab and its chart page tell each other.
import { useState } from 'react';
import { type BridgeEnvelope, type BridgeState, createAppBridge } from '@/components/webview/bridge/appBridge';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';
import type { DatapointRow } from './rows';

export const typeInitialDatapointsDetails = 'type.initialDatapointsDetails';
export const typeChartType = 'type.chartType';
export const typeIndexedChartData = 'type.indexedChartData';

export const emptyInitialDatapointDetails: { dpDetails: readonly DatapointRow[] } = { dpDetails: [] };

interface DeviceDataBridge extends BridgeState {
  deviceDataContainerData: BridgeEnvelope;
  setdeviceDataContainerData: (message: BridgeEnvelope) => void;
}

const makeBridge = () =>
  createAppBridge<DeviceDataBridge>(set => ({
    feature: 'device_data',
    deviceDataContainerData: { type: null, data: null },
    setdeviceDataContainerData: ({ type, data }) => set({ deviceDataContainerData: { type, data } }),
  }));

export type DataTabBridge = ReturnType<typeof makeBridge>;

export const tellPage = (bridge: DataTabBridge, type: string, data: unknown): void =>
  bridge.getState().setdeviceDataContainerData({ type, data });

export const useDeviceDataWebviewBridge = () => {
  const [deviceDataWebviewBridge] = useState(makeBridge);
  const { WebViewWithBridge } = useWebViewBridge({ appBridge: deviceDataWebviewBridge });
  return { deviceDataWebviewBridge, WebViewWithBridge };
};
