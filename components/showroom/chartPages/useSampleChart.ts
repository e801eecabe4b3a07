/*
 * Connects a feature's web page to sample data and listens to it. The bridge is made once, filled
 * in an effect after the first drawing, and handed to the web view. A call from the page runs the
 * bridge's wrapped method, which tells the listeners, and so reaches lastCall and the caller's
 * onCall.
 */
import { useEffect, useState } from 'react';
import { sampleBridge, type Told, type ViewBridge } from '@/components/showroom/chartSamples/bridges';
import { fillBridge } from '@/components/showroom/chartSamples/fillBridge';
import type { BridgeFeature, Contracts } from '@/components/webview/contracts/contracts';
import { dashboardPosts } from '@/components/webview/contracts/dashboard';
import type { PostSchema } from '@/components/webview/contracts/typing';
import { waterfallPosts } from '@/components/webview/contracts/waterfall';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';

/**
 * Features without an entry hand undefined to useWebViewBridge as their schema.
 */
const schemas: { [View in BridgeFeature]?: PostSchema<Contracts[View]['posts']> } = {
  dashboard: dashboardPosts,
  waterfall: waterfallPosts,
};

/**
 * The bridge is given its one ear when it is made, before any effect runs. The set stands in
 * between, so that listeners can come and go while the bridge stays the same.
 */
const heardBridge = <View extends BridgeFeature>(view: View) => {
  const ears = new Set<Told>();
  const bridge: ViewBridge<View> = sampleBridge(view, (...call) => ears.forEach(ear => ear(...call)));
  const listen = (ear: Told) => {
    ears.add(ear);
    return () => void ears.delete(ear);
  };
  return { bridge, listen };
};

/** A chart page with sample data, and what it last asked of the app. */
export const useSampleChart = <View extends BridgeFeature>(view: View, onCall?: Told) => {
  // The lazy initial state gives each mounted component one bridge, made for the first view it
  // gets; view should stay the same while it is mounted.
  const [{ bridge, listen }] = useState(() => heardBridge(view));
  const [lastCall, setLastCall] = useState('');
  const { WebViewWithBridge, postMessage } = useWebViewBridge<Contracts[View]['state'], Contracts[View]['posts']>({
    appBridge: bridge,
    postMessageSchema: schemas[view],
  });

  useEffect(() => fillBridge[view](bridge, Date.now()), [bridge, view]);
  useEffect(
    () =>
      listen((name, ...args) => {
        // Cut to 200 characters, as the arguments may be long.
        setLastCall(`${name} ${JSON.stringify(args)}`.slice(0, 200));
        onCall?.(name, ...args);
      }),
    [listen, onCall],
  );

  return { bridge, lastCall, WebViewWithBridge, postMessage };
};
