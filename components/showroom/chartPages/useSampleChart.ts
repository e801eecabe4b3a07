import { useEffect, useState } from 'react';
import { sampleBridge, type Told } from '@/components/showroom/chartSamples/bridges';
import { fillBridge, type SampleBridge } from '@/components/showroom/chartSamples/fillBridge';
import type { BridgeFeature } from '@/components/webview/bridge/appBridge';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';

const passOn = { validate: (data: unknown) => data };

const postMessageSchema = {
  'type.nextWidgetPress': passOn,
  'type.prevWidgetPress': passOn,
  'type.dashboardRemoveBatteryReplacedDevice': passOn,
  'type.resetChartData': passOn,
  'type.reset3DView': passOn,
  'type.frequencyUnitChange': passOn,
};

const heardBridge = (feature: BridgeFeature): { bridge: SampleBridge; listen: (ear: Told) => () => void } => {
  const ears = new Set<Told>();
  const bridge = sampleBridge(feature, (...call) => ears.forEach(ear => ear(...call)));
  const listen = (ear: Told) => {
    ears.add(ear);
    return () => void ears.delete(ear);
  };
  return { bridge, listen };
};

/** A chart page with sample data, and what it last asked of the app. */
export const useSampleChart = (feature: BridgeFeature, onCall?: Told) => {
  const [{ bridge, listen }] = useState(() => heardBridge(feature));
  const [lastCall, setLastCall] = useState('');
  const { WebViewWithBridge, postMessage } = useWebViewBridge({ appBridge: bridge, postMessageSchema });

  useEffect(() => fillBridge[feature](bridge, Date.now()), [bridge, feature]);
  useEffect(
    () =>
      listen((name, ...args) => {
        setLastCall(`${name} ${JSON.stringify(args)}`.slice(0, 200));
        onCall?.(name, ...args);
      }),
    [listen, onCall],
  );

  return { bridge, lastCall, WebViewWithBridge, postMessage };
};
