import { useEffect, useState } from 'react';
import { type BridgeEnvelope, type BridgeState, createAppBridge } from '@/components/webview/bridge/appBridge';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';
import { useAppSelector } from '@/core/store';
import { getVAMasterControllerState } from '../selectors';
import { orbitMessage, type OrbitType } from './orbits';

interface OrbitBridgeState extends BridgeState {
  orbitPlotData: BridgeEnvelope;
  setOrbitPlotData: (message: BridgeEnvelope) => Promise<void>;
}

const makeBridge = () =>
  createAppBridge<OrbitBridgeState>(set => ({
    feature: 'orbit_plot',
    orbitPlotData: { type: null, data: null },
    setOrbitPlotData: async ({ type, data }) => set({ orbitPlotData: { type, data } }),
  }));

/** One plane of the shaft's movement. */
export const OrbitPage = ({ axes, errorId }: { axes: OrbitType; errorId: string }) => {
  const { orbitPlotDataState } = useAppSelector(getVAMasterControllerState);
  const [bridge] = useState(makeBridge);
  const { WebViewWithBridge } = useWebViewBridge({ appBridge: bridge });
  useEffect(() => {
    const message = orbitMessage(orbitPlotDataState, axes);
    if (message) void bridge.getState().setOrbitPlotData(message);
  }, [bridge, orbitPlotDataState, axes]);
  return <WebViewWithBridge errorId={errorId} />;
};
