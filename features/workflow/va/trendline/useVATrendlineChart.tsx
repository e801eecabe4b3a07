import { type RefObject, useCallback } from 'react';
import { useDeepCompareEffect } from '@/components/hooks/useDeepCompareEffect';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { useBridgeEnvelopes } from '@/components/webview/bridge/bridgeHooks';
import * as types from '@/components/webview/chartPage/messages';
import type {
  GestureStatus,
  PickedEvent,
  TrendlineData,
  TrendlineMessage,
} from '@/components/webview/contracts/trendline';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { VAMasterControllerActions } from '../controller/actions';
import { tappedEvent } from '../controller/selectedEvent';
import { getVAMasterControllerState } from '../selectors';
import type { VASettings } from '../types';
import { isOffline, type VASource } from '../vaSource';
import { useVATrendLineChartWebviewBridge } from './useVATrendLineChartWebviewBridge';

/** What the phone computes itself holds the middle of the band there, which is no peak. */
const measuredPeakHz = (vaSource: VASource | null, band: VASettings['selectedNarrowband']) =>
  (isOffline(vaSource) ? undefined : band?.frequency_at_peak_amp) ?? '';

/** Feeds the trendline page from the store, and turns its reports into choices. */
export const useVATrendlineChart = (
  visibleKeys: RefObject<readonly string[]>,
  onTwoFingers: (gesture: GestureStatus) => void,
  onPageMessage?: (message: TrendlineMessage) => void,
  fixedValueType?: string,
) => {
  const dispatch = useAppDispatch();
  const { vaTrendLineChartWebviewBridge: bridge, WebViewWithBridge } = useVATrendLineChartWebviewBridge();
  const { setVATrendLineChartData: tell, setVATrendLineTraceStatus } = bridge.getState();
  const { vaSource, qSettings, appliedSettings, trendlineState, routeParamSettings } =
    useAppSelector(getVAMasterControllerState);

  const choosePoint = ({ eventID, deviceID, nbDPID, speedHz }: PickedEvent) => {
    VTHapticFeedback.soft();
    const event = tappedEvent(qSettings.selectedEvent, { eventID, deviceID, nbDPID, speedHz });
    dispatch(VAMasterControllerActions.modifyVASetting('selectedEvent', event));
    dispatch(VAMasterControllerActions.applyVASettings());
  };

  useBridgeEnvelopes(bridge, 'vaTrendLineChartData', message => {
    if (message.type === types.typeTrendlinePointClickData) {
      const { data } = message;
      console.debug('event clicked: ', JSON.stringify(data));
      if (data.eventID === null || data.deviceID === null) {
        console.info('Selected event device id or event ID is null, skipping selectedEvent va setting modify');
        return;
      }
      choosePoint(data);
    }
    if (message.type === types.typeTwoFingerGestureStatus) onTwoFingers(message.data);
    onPageMessage?.(message);
  });

  const chartRecord = (): TrendlineData => ({
    trendlineDPIDData: trendlineState.chartData,
    yAxisUnit: trendlineState.yAxisUnit ?? '',
    peakFrequency: measuredPeakHz(vaSource, qSettings.selectedNarrowband),
    freqUnit: appliedSettings.frequencyUnit,
    currentValueType: 'Peak',
    targetValueType: fixedValueType ?? appliedSettings.valueType,
    selectedEventID: qSettings.selectedEvent.eventID,
    liveModePointTSms: routeParamSettings?.liveModePointTSms,
    selectedSeriesNBDpidKeys: visibleKeys.current,
  });

  // From the start: the data may be there before the screen is.
  useDeepCompareEffect(
    () => {
      switch (trendlineState.status) {
        case 'ERROR':
          void tell({ type: types.typeTrendlineChartErrorData, data: { errorText: trendlineState.error } });
          break;
        case 'UPDATING':
          void tell({ type: types.typeTrendlineChartUpdating, data: {} });
          break;
        case 'SUCCESS':
          void tell({ type: types.typeTrendlineChartUpdated, data: {} });
          void tell({ type: types.typeTrendlineChartData, data: chartRecord() });
          break;
        default:
          void tell({ type: types.typeResetChartData, data: {} });
      }
    },
    [trendlineState],
    false,
  );

  const renderTrendlineGraphComponent = useCallback(
    () => <WebViewWithBridge errorId="VA trendline graph" />,
    [WebViewWithBridge],
  );
  return { setVATrendLineChartData: tell, setVATrendLineTraceStatus, renderTrendlineGraphComponent };
};
