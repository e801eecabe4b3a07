// What the tab and its chart page tell each other.
import { useState } from 'react';
import { type BridgeEnvelope, type BridgeState, createAppBridge } from '@/components/webview/bridge/appBridge';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';

export const typeSensorDashboardDataPointArray = 'type.SensorDashboardDataPointArray';
export const typeSensorDashboardChartDataArray = 'type.SensorDashboardChartDataArray';
export const typeSensorDashboardBtnHaptics = 'type.sensorDashboardPlayBtnPressHaptics';
export const typeTableRedirection = 'type.dashboardTableRedirection';

interface SensorDashboardBridge extends BridgeState {
  sensorDashboardData: BridgeEnvelope;
  setSensorDashboardData: (message: BridgeEnvelope) => void;
}

const makeBridge = () =>
  createAppBridge<SensorDashboardBridge>(set => ({
    feature: 'sensor_dashboard',
    sensorDashboardData: { type: null, data: null },
    setSensorDashboardData: ({ type, data }) => set({ sensorDashboardData: { type, data } }),
  }));

export const useSensorDashboardWebviewBridge = () => {
  const [sensorDashboardWebviewBridge] = useState(makeBridge);
  const { WebViewWithBridge } = useWebViewBridge({ appBridge: sensorDashboardWebviewBridge });
  return { sensorDashboardWebviewBridge, WebViewWithBridge };
};
