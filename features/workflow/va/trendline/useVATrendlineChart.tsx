import { type RefObject, useCallback } from 'react';
import { useDeepCompareEffect } from '@/components/hooks';
import { VTHapticFeedback } from '@/components/theme/haptics';
import type { BridgeEnvelope } from '@/components/webview/bridge/appBridge';
import { useBridgeEnvelopes } from '@/components/webview/bridge/bridgeHooks';
import * as types from '@/components/webview/chartPage/messages';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { isRecord } from '@/core/utils/records';
import { VAMasterControllerActions } from '../controller/actions';
import { getVAMasterControllerState } from '../selectors';
import type { VASelectedEvent } from '../types';
import { useVATrendLineChartWebviewBridge } from './useVATrendLineChartWebviewBridge';

export interface GestureStatus {
  status: 'touching' | 'touch_end';
}

/** Feeds the trendline page from the store, and turns its reports into choices. */
export const useVATrendlineChart = (
  visibleKeys: RefObject<readonly string[]>,
  onTwoFingers: (gesture: GestureStatus) => void,
  onPageMessage?: (message: BridgeEnvelope) => void,
  fixedValueType?: string,
) => {
  const dispatch = useAppDispatch();
  const { vaTrendLineChartWebviewBridge: bridge, WebViewWithBridge } = useVATrendLineChartWebviewBridge();
  const { setVATrendLineChartData: tell, setVATrendLineTraceStatus } = bridge.getState();
  const { qSettings, appliedSettings, trendlineState, routeParamSettings } = useAppSelector(getVAMasterControllerState);

  const choosePoint = ({ eventID, deviceID, nbDPID, speedHz }: VASelectedEvent) => {
    VTHapticFeedback.soft();
    const event = { eventID, deviceID, nbDPID, speedHz };
    dispatch(VAMasterControllerActions.modifyVASetting('selectedEvent', event));
    dispatch(VAMasterControllerActions.applyVASettings());
  };

  useBridgeEnvelopes(bridge, 'vaTrendLineChartData', message => {
    const data = isRecord(message.data) ? message.data : {};
    if (message.type === types.typeTrendlinePointClickData) {
      console.debug('event clicked: ', JSON.stringify(data));
      if (data.eventID == null || data.deviceID == null) {
        console.info('Selected event device id or event ID is null, skipping selectedEvent va setting modify');
        return;
      }
      choosePoint(data as unknown as VASelectedEvent);
    }
    if (message.type === types.typeTwoFingerGestureStatus) onTwoFingers(data as unknown as GestureStatus);
    onPageMessage?.(message);
  });

  const chartRecord = () => ({
    trendlineDPIDData: trendlineState.chartData,
    yAxisUnit: qSettings.yAxisUnit ?? '',
    peakFrequency: qSettings.selectedNarrowband?.frequency_at_peak_amp ?? '',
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
