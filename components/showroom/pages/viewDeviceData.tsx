import { useCallback, useEffect, useRef, useState } from 'react';
import { VTToggleButton } from '@/components/kit/VTToggleButton/VTToggleButton';
import { ChartStage } from '@/components/showroom/chartPages/ChartStage';
import { useSampleChart } from '@/components/showroom/chartPages/useSampleChart';
import type { Told } from '@/components/showroom/chartSamples/bridges';
import { datapointRows, datapoints, readingsOf } from '@/components/showroom/chartSamples/deviceData';
import { writeDeviceData } from '@/components/showroom/chartSamples/fillBridge';

const live = 2;
const historical = 1;
const fetchMs = 300;

export const DeviceDataViewPage = () => {
  const [chartType, setChartType] = useState(live);
  const [shown, setShown] = useState(-1);
  const onCall: Told = useCallback(
    (_name, message) => setShown((message as { data: { index: number } }).data.index),
    [],
  );
  const { bridge, lastCall, WebViewWithBridge } = useSampleChart('device_data', onCall);

  const hasSwitched = useRef(false);
  useEffect(() => {
    if (!hasSwitched.current) {
      hasSwitched.current = true;
      return undefined;
    }
    writeDeviceData(bridge, 'type.chartType', chartType);
    writeDeviceData(bridge, 'type.initialDatapointsDetails', { dpDetails: [] });
    const answer = setTimeout(
      () => writeDeviceData(bridge, 'type.initialDatapointsDetails', { dpDetails: datapointRows(Date.now()) }),
      fetchMs,
    );
    return () => clearTimeout(answer);
  }, [bridge, chartType]);

  useEffect(() => {
    const dpid = datapoints[shown]?.dpid;
    if (dpid === undefined) return undefined;
    const points = chartType === live ? 200 : 5000;
    const answer = setTimeout(
      () =>
        writeDeviceData(bridge, 'type.indexedChartData', {
          chartData: readingsOf(dpid, Date.now(), points),
          index: shown,
        }),
      fetchMs,
    );
    const beat =
      chartType === live
        ? setInterval(
            () => writeDeviceData(bridge, 'liveData', { liveData: readingsOf(dpid, Date.now(), 1)[0], index: shown }),
            1000,
          )
        : undefined;
    return () => {
      clearTimeout(answer);
      clearInterval(beat);
    };
  }, [bridge, chartType, shown]);

  const choose = (next: number) => {
    setShown(-1);
    setChartType(next);
  };
  return (
    <ChartStage lastCall={lastCall}>
      <VTToggleButton
        btnIndices={[live, historical]}
        buttonLabels={['Live', 'Historical']}
        selectedIndex={chartType}
        setSelectedIndex={choose}
        testID="SHOWROOM/MODE"
      />
      <WebViewWithBridge errorId="Device Data charts" scrollEnabled />
    </ChartStage>
  );
};
