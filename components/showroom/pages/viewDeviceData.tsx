/*
 * Plays the server for the device data chart page: the page reports which datapoint it shows, and
 * readings follow after a short delay. One effect answers a change of mode with fresh datapoint
 * rows, the other answers a change of datapoint with its readings and, in live mode, a steady beat
 * of new ones. Both clear their timers on change, so no late answer from an earlier choice reaches
 * the page.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { VTToggleButton } from '@/components/kit/VTToggleButton/VTToggleButton';
import { ChartStage } from '@/components/showroom/chartPages/ChartStage';
import { useSampleChart } from '@/components/showroom/chartPages/useSampleChart';
import { type Told, writerOf } from '@/components/showroom/chartSamples/bridges';
import { datapointRows, datapoints, readingsOf } from '@/components/showroom/chartSamples/deviceData';
import { emptyInitialDatapointDetails } from '@/components/webview/contracts/deviceData';
import { ChartType } from '@/core/config/enums';

const fetchMs = 300;

export const DeviceDataViewPage = () => {
  const [chartType, setChartType] = useState(ChartType.LIVE);
  // -1 means that no datapoint is shown: datapoints[-1] is undefined, so the readings effect stops
  // before starting a timer.
  const [shown, setShown] = useState(-1);
  const onCall: Told = useCallback(
    (_name, message) => setShown((message as { data: { index: number } }).data.index),
    [],
  );
  const { bridge, lastCall, WebViewWithBridge } = useSampleChart('device_data', onCall);
  // Memoised because both effects depend on it; a new writer at each render would restart their
  // timers every time.
  const tell = useMemo(() => writerOf(bridge, 'deviceDataContainerData'), [bridge]);

  // Skips the run at mount, so only a real change of mode clears and refills the rows.
  const hasSwitched = useRef(false);
  useEffect(() => {
    if (!hasSwitched.current) {
      hasSwitched.current = true;
      return undefined;
    }
    tell({ type: 'type.chartType', data: chartType });
    // Empties the details at once, so rows of the old mode are gone while the new ones are on
    // their way.
    tell({ type: 'type.initialDatapointsDetails', data: emptyInitialDatapointDetails });
    const answer = setTimeout(
      () => tell({ type: 'type.initialDatapointsDetails', data: { dpDetails: datapointRows(Date.now()) } }),
      fetchMs,
    );
    return () => clearTimeout(answer);
  }, [tell, chartType]);

  useEffect(() => {
    const dpid = datapoints[shown]?.dpid;
    if (dpid === undefined) return undefined;
    const points = chartType === ChartType.LIVE ? 200 : 5000;
    const answer = setTimeout(
      () =>
        tell({
          type: 'type.indexedChartData',
          data: { chartData: readingsOf(dpid, Date.now(), points), index: shown },
        }),
      fetchMs,
    );
    // The first beat comes at 1000 ms, after the 200 starting points sent at 300 ms. Each beat
    // carries a single reading. Historical mode has no beat, and clearInterval accepts the
    // undefined.
    const beat =
      chartType === ChartType.LIVE
        ? setInterval(
            () => tell({ type: 'liveData', data: { liveData: readingsOf(dpid, Date.now(), 1)[0], index: shown } }),
            1000,
          )
        : undefined;
    return () => {
      clearTimeout(answer);
      clearInterval(beat);
    };
  }, [tell, chartType, shown]);

  // Both updates land in one render, so the readings effect never asks for the old datapoint in
  // the new mode.
  const choose = (next: ChartType) => {
    setShown(-1);
    setChartType(next);
  };
  return (
    <ChartStage lastCall={lastCall}>
      <VTToggleButton
        btnIndices={[ChartType.LIVE, ChartType.HISTORICAL]}
        buttonLabels={['Live', 'Historical']}
        selectedIndex={chartType}
        setSelectedIndex={choose}
        testID="SHOWROOM/MODE"
      />
      <WebViewWithBridge errorId="Device Data charts" scrollEnabled />
    </ChartStage>
  );
};
