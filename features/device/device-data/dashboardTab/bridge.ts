// The chart page of one tab, and the state that it shares with the app.
import { useState } from 'react';
import { createSensorDashboardBridge } from '@/components/webview/contracts/sensorDashboard';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';

export const useSensorDashboardWebviewBridge = () => {
  const [sensorDashboardWebviewBridge] = useState(createSensorDashboardBridge);
  const { WebViewWithBridge } = useWebViewBridge({ appBridge: sensorDashboardWebviewBridge });
  return { sensorDashboardWebviewBridge, WebViewWithBridge };
};
