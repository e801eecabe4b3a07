// The chart page of one tab, and the state that it shares with the app.
import { useState } from 'react';
import type { AppBridge } from '@/components/webview/bridge/appBridge';
import { createDeviceDataBridge, type DeviceDataState } from '@/components/webview/contracts/deviceData';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';

export type DataTabBridge = AppBridge<DeviceDataState>;

export const tellPage = (
  bridge: DataTabBridge,
  message: Parameters<DeviceDataState['setdeviceDataContainerData']>[0],
): void => void bridge.getState().setdeviceDataContainerData(message);

export const useDeviceDataWebviewBridge = () => {
  const [deviceDataWebviewBridge] = useState(createDeviceDataBridge);
  const { WebViewWithBridge } = useWebViewBridge({ appBridge: deviceDataWebviewBridge });
  return { deviceDataWebviewBridge, WebViewWithBridge };
};
