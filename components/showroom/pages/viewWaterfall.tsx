/*
 * Shows the waterfall chart page and drives it two ways: data and colours go through the bridge's
 * state, while commands such as reset or a unit change are posted as messages.
 */
import { useRef } from 'react';
import { ChartStage } from '@/components/showroom/chartPages/ChartStage';
import { useSampleChart } from '@/components/showroom/chartPages/useSampleChart';
import { waterfallReady } from '@/components/showroom/chartSamples/fillBridge';

const margins = { marginLeft: 60, marginRight: 25, marginTop: 23, marginBottom: 49 };

export const WaterfallViewPage = () => {
  const { bridge, lastCall, WebViewWithBridge, postMessage } = useSampleChart('waterfall');
  // A ref, since a new seed needs no render. The first press of "New data" uses 2.
  const seed = useRef(1);
  const controls = {
    'New data': () => {
      postMessage('type.resetChartData');
      seed.current += 1;
      // Copied so that a second press within 500 ms does not change the seed of the pending fill.
      const next = seed.current;
      setTimeout(() => bridge.setState(waterfallReady(next)), 500);
    },
    'Reset 3D view': () => postMessage('type.reset3DView', { alpha: 4.75, beta: 1.5, margins }),
    Colours: () => bridge.setState(({ isMonochrome }) => ({ isMonochrome: !isMonochrome })),
    CPM: () => postMessage('type.frequencyUnitChange', 'CPM'),
  };
  return (
    <ChartStage controls={controls} lastCall={lastCall}>
      <WebViewWithBridge errorId="TA Waterfall chart" />
    </ChartStage>
  );
};
