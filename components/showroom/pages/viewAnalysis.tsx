/*
 * Runs the oscilloscope chart page in a web view and feeds it made-up analysis data for one pump.
 * Data goes in through emit, first once the page has loaded and then at each press of a control;
 * messages coming back are logged and the latest is shown by the stage. Spectra and waves share
 * one set of labels and units and differ in domain, unit and points.
 */
import { useState } from 'react';
import { ChartStage } from '@/components/showroom/chartPages/ChartStage';
import { spectrum } from '@/components/showroom/chartSamples/signal';
import { webViewBridgeLogger } from '@/components/webview/chartPage/webViewBridgeLogger';
import { useChartPageChannel } from '@/components/webview/chartPage/useChartPageChannel';
import type { AllSensorData } from '@/components/webview/contracts/analysis';
import { oscilloscopeChartPageHtml } from '@/components/webview/generated/chartPages';
import { BridgeWebView } from '@/components/webview/hosts/BridgeWebView';
import { DomainType } from '@/core/config/enums';

const names = ['Axial', 'Horizontal', 'Vertical'];

/**
 * The name, colour and key arrays are parallel: index 1 is "Pump 7 - Horizontal", '#21436C' and
 * '7_2'. Both builders below map over names, so plot 1 belongs to the same sensor. Adding a name
 * means extending the colours and keys too.
 */
const shared = {
  sensorNameArray: names.map(name => `Pump 7 - ${name}`),
  sensorColorArray: ['#A1B64F', '#21436C', '#53CCD1'],
  sensorKeys: ['7_1', '7_2', '7_3'],
  timeUnit: 's',
  decimalScale: 4,
  toolTipSize: 'large',
  selectedEventSpeedHz: 24.6,
  currentValueFrequencyUnit: 'Hz',
  targetFrequencyUnit: 'Hz',
  currentValueType: 'Peak',
  targetValueType: 'Peak',
  nbPlotData: [{ name: 'BPFO', frequencyRange: [400, 600] as const, frequencyUnit: 'Hz', alertState: 'ALERT_ERROR' }],
};

const spectra = (): AllSensorData => ({
  ...shared,
  currentDomainType: DomainType.FREQUENCY,
  unit: 'inches/second',
  plotDataArray: names.map((_, index) => spectrum(2048, index + 1)),
});

/**
 * Each wave has 4096 [x, y] points. x starts at 1e15 and grows by 313, so point 2 lies at 1e15 +
 * 626. Adding index shifts the slow sine, which keeps the three curves apart, and the weaker fast
 * sine keeps y within ±1.3.
 */
const waves = (): AllSensorData => ({
  ...shared,
  currentDomainType: DomainType.TIME,
  unit: 'G',
  plotDataArray: names.map((_, index) =>
    Array.from({ length: 4096 }, (_unused, place) => [
      1e15 + place * 313,
      Math.sin(place / 20.7 + index) + 0.3 * Math.sin(place / 3),
    ]),
  ),
});

const settleMs = 100;

export const AnalysisViewPage = () => {
  const [isLoaded, setLoaded] = useState(false);
  const [lastCall, setLastCall] = useState('');
  // Keeps only the newest message, as its type followed by its data in JSON.
  const { webviewRef, onMessage, emit } = useChartPageChannel(message => {
    webViewBridgeLogger(message);
    setLastCall(`${message.type} ${JSON.stringify(message.data)}`);
  });
  // Waits settleMs after the load event before the first emit, and marks the view as loaded only
  // after both messages have gone out.
  const onLoadEnd = () =>
    setTimeout(() => {
      // The domain is announced before the data, and must agree with the currentDomainType that
      // spectra() carries.
      emit('type.configData', { currentDomainType: DomainType.FREQUENCY });
      emit('type.allSensorData', spectra());
      setLoaded(true);
    }, settleMs);
  // Harmonics and Lock send the same message with the same count and differ only in isLocked, so
  // pressing one after the other shows the effect of the lock alone.
  const controls = {
    Peaks: () => emit('type.peakSearchConfig', { isEnabled: true, count: 8 }),
    Harmonics: () => emit('type.harmonicsConfig', { isEnabled: true, isLocked: false, count: 12 }),
    Lock: () => emit('type.harmonicsConfig', { isEnabled: true, isLocked: true, count: 12 }),
    Orders: () => emit('type.frequencyUnitChange', { frequencyUnit: 'Orders' }),
    Waves: () => emit('type.allSensorData', waves()),
    Windows: () => emit('type.slidingWindowConfig', { isEnabled: true, count: 5 }),
  };
  return (
    <ChartStage controls={controls} lastCall={lastCall}>
      <BridgeWebView
        webviewRef={webviewRef}
        webviewAppToDisplay={oscilloscopeChartPageHtml}
        errorId="VA event graph"
        isWVLoaded={isLoaded}
        onLoadEnd={onLoadEnd}
        onMessage={onMessage}
      />
    </ChartStage>
  );
};
