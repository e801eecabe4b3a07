/*
 * Passes the orbit state from the store to a web page that draws one plane, again whenever the
 * state or the axes change.
 */
import { useEffect, useState } from 'react';
import { createOrbitBridge } from '@/components/webview/contracts/orbitPlot';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';
import { useAppSelector } from '@/core/store';
import { getVAMasterControllerState } from '../selectors';
import { orbitMessage, type OrbitType } from './orbits';

/** One plane of the shaft's movement. */
export const OrbitPage = ({ axes, errorId }: { axes: OrbitType; errorId: string }) => {
  const { orbitPlotDataState } = useAppSelector(getVAMasterControllerState);
  // The initializer runs once, so each mounted page keeps a bridge of its own.
  const [bridge] = useState(createOrbitBridge);
  const { WebViewWithBridge } = useWebViewBridge({ appBridge: bridge });
  useEffect(() => {
    // Without a message the page keeps what it last got.
    const message = orbitMessage(orbitPlotDataState, axes);
    if (message) void bridge.getState().setOrbitPlotData(message);
  }, [bridge, orbitPlotDataState, axes]);
  return <WebViewWithBridge errorId={errorId} />;
};
