// The chart page of the event data: what it is told, and what it reports.
import { useEffect, useMemo, useRef } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import * as types from '@/components/webview/chartPage/messages';
import { useChartPageChannel } from '@/components/webview/chartPage/useChartPageChannel';
import { settleMs, usePageLoad } from '@/components/webview/chartPage/usePageLoad';
import { webViewBridgeLogger } from '@/components/webview/chartPage/webViewBridgeLogger';
import type { AnalysisReport, TellAnalysisPage, YAxisRange } from '@/components/webview/contracts/analysis';
import type { GestureStatus, TrendlineMessage } from '@/components/webview/contracts/trendline';
import type { WriteSlot } from '@/components/webview/contracts/typing';
import { oscilloscopeChartPageHtml } from '@/components/webview/generated/chartPages';
import { BridgeWebView } from '@/components/webview/hosts/BridgeWebView';
import { useAppSelector } from '@/core/store';
import { liveOfflineVAYAxisUnit } from '../constants';
import { getVAMasterControllerState } from '../selectors';
import { isOffline } from '../vaSource';
import type { ChartTools, PageReports } from './chartTools';
import { eventChartMessage, readForceBoostFlag } from './eventChartMessage';
import { useUnitMessages } from './useUnitMessages';

/**
 * `initialReports` counts once, when the hook first runs: `useRef` ignores what later renders
 * pass. `takeYRange` and `onTwoFingers` are called while a message of the page is being heard.
 */
interface EventChartPage {
  tools: ChartTools;
  initialReports: PageReports;
  takeYRange: (range: Partial<YAxisRange>) => void;
  onTwoFingers: (gesture: GestureStatus) => void;
  /** Passes messages about units on to the trendline beside this chart. */
  tellTrendline: WriteSlot<TrendlineMessage>;
}

/**
 * Picks the one field of the reports that a message renews. Any other type yields an empty object,
 * so merging it changes nothing; gestures and the first Y scale are such types, and `hear` hands
 * them to callbacks instead.
 */
const reportOf = ({ type, data }: AnalysisReport): Partial<PageReports> => {
  switch (type) {
    case types.typeFFTFreqLimitConfig:
      return { fftFreqLimit: data };
    case types.typeHarmonics1xHzConfig:
      return { current1xHarmonicsConfig: data };
    case types.typeSidebandData:
      return { currentSidebandConfig: data };
    case types.typeSelectedChartSeriesSensorKeys:
      // Unlike the other reports, this one is unwrapped: the list of keys is kept, not the object
      // around it.
      return { selectedEventDataSeriesSensorKeys: data.sensorKeys };
    case types.typeDeltaMarkersLockedData:
      return { deltaMarkersLockedData: data };
    default:
      return {};
  }
};

/**
 * Holds what the page has reported, for the next data. It is no state, so that a report doesn't draw the screen again.
 */
const useReports = ({ initialReports, takeYRange, onTwoFingers }: EventChartPage) => {
  const reportsRef = useRef(initialReports);
  const hear = (message: AnalysisReport) => {
    webViewBridgeLogger(message);
    if (message.type === types.typeTwoFingerGestureStatus) onTwoFingers(message.data);
    if (message.type === types.typeInitialYAxisScale) takeYRange(message.data);
    // A report replaces its own field alone: after one of harmonics and then one of sidebands,
    // both are held.
    reportsRef.current = { ...reportsRef.current, ...reportOf(message) };
  };
  return { reportsRef, hear };
};

/** Redraws the chart when its data change, and when its domain or its unit do. */
const useEventDataMessages = (
  emit: TellAnalysisPage,
  isWVLoaded: boolean,
  page: EventChartPage,
  reportsRef: { current: PageReports },
) => {
  const { eventDataState, eventBands, qSettings, appliedSettings, vaSource } =
    useAppSelector(getVAMasterControllerState);
  // Offline sources have a fixed unit, whatever the state says. For the others a missing unit
  // becomes null.
  const unit = isOffline(vaSource) ? liveOfflineVAYAxisUnit : (eventDataState.yAxisUnit ?? null);
  const { selectedDomain } = qSettings;
  // Read through a ref, so that a change of the tools or the bands alone doesn't send all data
  // again. Bands reach the page by `useUnitMessages`.
  const latest = useLatestRef({ qSettings, appliedSettings, eventBands, unit, tools: page.tools });
  // Also runs when the page has finished loading, so data that came before that are still sent.
  useEffect(() => {
    if (!isWVLoaded) return;
    const { status, chartData, error } = eventDataState;
    // The message is built at once and only emitted after `settleMs`, so reports that arrive
    // during the wait are not in it.
    const send: TellAnalysisPage = (type, data) => void setTimeout(() => emit(type, data), settleMs);
    // Any status besides ERROR and SUCCESS empties the chart, an update too. A SUCCESS without
    // data sends nothing.
    if (status === 'ERROR') send(types.typeChartErrorData, { errorText: error });
    else if (status !== 'SUCCESS') send(types.typeResetChartData, {});
    else if (chartData)
      send(types.typeAllSensorData, eventChartMessage({ ...latest.current, chartData, reports: reportsRef.current }));
  }, [isWVLoaded, eventDataState, unit, selectedDomain, emit, latest, reportsRef]);
};

export const useEventChartPage = (page: EventChartPage) => {
  const { reportsRef, hear } = useReports(page);
  const { webviewRef, onMessage, emit } = useChartPageChannel(hear);
  const { selectedDomain: currentDomainType } = useAppSelector(getVAMasterControllerState).qSettings;
  // The callback reads the flag when it is called, not when the screen is drawn.
  const {
    isLoaded: isWVLoaded,
    onLoadStart,
    onLoadEnd,
  } = usePageLoad(() => emit(types.typeConfigData, { currentDomainType, isForceBoostEnabled: readForceBoostFlag() }));
  useUnitMessages(emit, page.tellTrendline, isWVLoaded);
  useEventDataMessages(emit, isWVLoaded, page, reportsRef);

  // The same element is returned until one of the listed values changes, so React can skip the web
  // view when the screen around it is drawn again.
  const view = useMemo(
    () => (
      <BridgeWebView
        webviewRef={webviewRef}
        webviewAppToDisplay={oscilloscopeChartPageHtml}
        errorId="VA event data graph"
        isWVLoaded={isWVLoaded}
        onLoadStart={onLoadStart}
        onLoadEnd={onLoadEnd}
        onMessage={onMessage}
      />
    ),
    [webviewRef, isWVLoaded, onLoadStart, onLoadEnd, onMessage],
  );
  // Callers get the ref itself and must read `current` when they need it, since a new report
  // causes no render.
  return { emit, isWVLoaded, reportsRef, renderEventDataGraphComponent: () => view };
};
