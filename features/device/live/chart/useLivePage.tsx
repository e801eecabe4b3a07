// The chart page of live mode: what it is told, and what it reports.
import { useEffect, useMemo, useRef, useState } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import * as types from '@/components/webview/chartPage/messages';
import { useChartPageChannel } from '@/components/webview/chartPage/useChartPageChannel';
import { settleMs, usePageLoad } from '@/components/webview/chartPage/usePageLoad';
import { webViewBridgeLogger } from '@/components/webview/chartPage/webViewBridgeLogger';
import { oscilloscopeChartPageHtml } from '@/components/webview/generated/chartPages';
import { BridgeWebView } from '@/components/webview/hosts/BridgeWebView';
import { DomainType } from '@/core/config/enums';
import { nativeEventEmitter } from '@/core/config/events';
import { keyIsOldWebViewVersion } from '@/core/config/storageKeys';
import session from '@/core/utils/sessionStore';
import { isArrayOfArrayEmpty } from '@/core/utils/lists';
import { defaultPollingInterval } from '../polling/constants';
import { eventOnSingleValueSensorData, type SingleValuePoint } from '../polling/poller';
import type { OscChartParams, OscPoint } from './types';

/**
 * Gives each sensor the place of its `index`, whatever the order it comes in. With a
 * `sensor_count` of 3 and data for 2 and 0, the result is [data of 0, [], data of 2]. If an index
 * comes twice, the later data win.
 */
const seriesOf = ({ sensorData, metaData }: OscChartParams): (readonly OscPoint[])[] => {
  const series: (readonly OscPoint[])[] = Array.from({ length: metaData.sensor_count }, () => []);
  for (const { index, plot_data } of sensorData) {
    // An index of 3 with a count of 3 would add a fourth line without a name or a colour, so it is
    // skipped with a warning.
    if (index < metaData.sensor_count) series[index] = plot_data;
    else console.warn('Invalid Sensor Data Index received!');
  }
  return series;
};

/**
 * Brings the first point of the first sensor into the shape of polled readings: [1000, 77, 0]
 * becomes epoch 1000 and value 77 with the default interval. An empty series gives an empty list.
 */
const firstPointOf = (series: readonly (readonly OscPoint[])[]): SingleValuePoint[] =>
  (series[0] ?? [])
    .slice(0, 1)
    .map(([epoch, value]) => ({ epoch, value, fractionalTs: '0', interval: defaultPollingInterval }));

export const useLivePage = (params: OscChartParams, isLandscapeMode: boolean) => {
  const { metaData } = params;
  const { isSingleValueSensor } = metaData;
  // Worked out once on mounting. Route params that change later don't reach the chart.
  const [series] = useState(() => seriesOf(params));
  // Grows with each reading of a single value sensor while the screen is mounted. As a ref it
  // causes no render; the page hears of readings by message. For other sensors it stays empty.
  const points = useRef(isSingleValueSensor ? firstPointOf(series) : []);
  const [isExtremeChanged, setExtremeChanged] = useState(false);
  const { webviewRef, onMessage, emit } = useChartPageChannel(message => {
    webViewBridgeLogger(message);
    if (message.type === types.typeExtremesChanged) setExtremeChanged(true);
  });

  const isForceBoostEnabled = session.getItem<boolean>(keyIsOldWebViewVersion) ?? undefined;
  // The configuration goes out from the load hook itself, ahead of the orientation and the
  // readings, which wait for `isLoaded`.
  const { isLoaded, onLoadStart, onLoadEnd } = usePageLoad(() =>
    emit(types.typeConfigData, {
      currentDomainType: DomainType.TIME,
      isForceBoostEnabled,
      isSingleValueSensor,
      normalOperationDelta: metaData.normalOperationDelta,
    }),
  );
  // A function, so the payload is built when it is sent. Through the ref it stays out of the
  // dependencies of the sending effect, which would otherwise send everything again at each
  // render.
  const latestData = useLatestRef(() => ({
    isForceBoostEnabled,
    currentDomainType: DomainType.TIME,
    unit: metaData.unit,
    sensorNameArray: metaData.sensor_names,
    sensorColorArray: metaData.sensor_colors,
    plotDataArray: isArrayOfArrayEmpty(series) ? [] : series,
    timeUnit: metaData.timeUnit ?? 's',
    decimalScale: metaData.decimalScale ?? 4,
    currentValueFrequencyUnit: 'Hz',
    targetFrequencyUnit: 'Hz',
    currentValueType: 'Peak',
    targetValueType: 'Peak',
    selectedEventSpeedHz: 1,
    nbPlotData: [],
  }));

  // Listens whether or not the page has loaded. Readings that arrive in between are kept in
  // `points` and go out with the full set.
  useEffect(() => {
    if (!isSingleValueSensor) return;
    const take = (point: SingleValuePoint) => {
      // Makes a new array instead of pushing, so a list that `values` has already handed to an
      // export doesn't grow under its reader.
      points.current = [...points.current, point];
      emit(types.typeSingleValueSensorData, point);
    };
    nativeEventEmitter.addListener(eventOnSingleValueSensorData, take);
    return () => nativeEventEmitter.removeListener(eventOnSingleValueSensorData, take);
  }, [isSingleValueSensor, emit]);

  // Sends the orientation after each load and again at each turn. A page that opens anew has
  // forgotten it.
  useEffect(() => {
    if (isLoaded) emit(types.typeLandscapeModeConfig, { isLandscapeMode });
  }, [isLoaded, isLandscapeMode, emit]);

  // Runs again whenever the page loads anew, for example after the phone has ended it, and so
  // refills an empty chart. With kept points at 1000 and 2000, the series already holds 1000 and
  // the loop sends just 2000.
  useEffect(() => {
    if (!isLoaded) return;
    const sending = setTimeout(() => {
      emit(types.typeAllSensorData, latestData.current());
      // Also send the points that arrived while the page was loading, or the line would have a gap.
      for (const point of points.current.slice(1)) emit(types.typeSingleValueSensorData, point);
    }, settleMs);
    // If the page starts over or the screen goes within `settleMs`, the pending send is dropped.
    return () => clearTimeout(sending);
  }, [isLoaded, emit, latestData]);

  // The element is rebuilt only when one of its dependencies changes. A turn of the phone isn't
  // among them, as the page learns of it by message.
  const page = useMemo(
    () => (
      <BridgeWebView
        webviewRef={webviewRef}
        webviewAppToDisplay={oscilloscopeChartPageHtml}
        errorId="live mode chart"
        isWVLoaded={isLoaded}
        onLoadStart={onLoadStart}
        onLoadEnd={onLoadEnd}
        onMessage={onMessage}
      />
    ),
    [webviewRef, isLoaded, onLoadStart, onLoadEnd, onMessage],
  );
  // The same message type runs both ways: from the page it raises the flag, and sent from here
  // with an empty body it asks the page to return to the latest point.
  const showLatestPoint = () => {
    setExtremeChanged(false);
    emit(types.typeExtremesChanged, {});
  };
  // Reads the ref when called, so an export gets the readings up to that moment. The result is a
  // flat list of points for a single value sensor, otherwise one series for each axis.
  const values = () => (isSingleValueSensor ? points.current : series);
  return { page, values, isExtremeChanged, showLatestPoint };
};
