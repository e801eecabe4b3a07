// What the dashboard and its chart page share, and what the page may ask of the app.
import { useState } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { type BridgeState, createAppBridge } from '@/components/webview/bridge/appBridge';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';
import { useSlugContext } from '@/core/contexts';
import type { OpensScreens } from '@/core/navigation';
import { useAppDispatch } from '@/core/store';
import { ResetDatapointActions } from '@/features/device/device-settings/public';
import type { ChartOptions } from '../chartOptions/types';
import type { BatteryStatusRecord } from '../queries/battery';
import { saveBatteryStatusReportInCSV, showBatterReplaceConfirmDialog } from './batteries';
import { type MapBubble, showMapChartAlarmDialog } from './MapChartAlarmDialog';
import { showMapChartInfoDialog } from './mapChartHelp';
import { typeNextWidgetPress, typePrevWidgetPress, typeRemoveBatteryReplacedDevice } from './messages';
import { handleDashboardTableRedirection, type TableRedirection } from './tableRedirection';

interface DashboardBridge extends BridgeState {
  chartOptionsArray: readonly ChartOptions[];
  isScrollEnabled: boolean;
  isLandscapeMode: boolean;
  isTablet: boolean;
  setChartOptionsArray: (options: readonly ChartOptions[]) => void;
  setIsScrollEnabled: (isOn: boolean) => void;
  setIsLandscapeMode: (isOn: boolean) => void;
  setIsTablet: (isOn: boolean) => void;
  markBatteryReplaced: (row: BatteryStatusRecord) => void;
  saveBatteryStatusReportInCSV: (report: { csvString?: string }) => void;
  openWaterfallEventBottomSheet: (widget: { chartOptionIndex: number }) => void;
  tableRedirection: (row: TableRedirection) => void;
  prevWidgetPressExhausted: (isFirst: boolean) => void;
  nextWidgetPressExhausted: (isLast: boolean) => void;
  playBtnPressHaptics: () => void;
  onMapChartBubbleTouch: (bubble: MapBubble) => void;
  onMapChartInfoTouch: (kind: string) => void;
}

export interface DashboardScreenCalls {
  openWaterfallEventBottomSheet: (options: readonly ChartOptions[], index: number) => void;
  setIsPrevWidgetPressExhausted: (isFirst: boolean) => void;
  setIsNextWidgetPressExhausted: (isLast: boolean) => void;
}

const asItComes = { validate: (data: unknown) => data };

const postMessageSchema = {
  [typeRemoveBatteryReplacedDevice]: asItComes,
  [typeNextWidgetPress]: asItComes,
  [typePrevWidgetPress]: asItComes,
};

export const useDashboardWebviewBridge = (navigation: OpensScreens, screen: DashboardScreenCalls) => {
  const dispatch = useAppDispatch();
  const slug = useLatestRef(useSlugContext().slug);

  const makeBridge = () =>
    createAppBridge<DashboardBridge>((set, get) => ({
      feature: 'dashboard',
      chartOptionsArray: [],
      isScrollEnabled: false,
      isLandscapeMode: false,
      isTablet: false,
      setChartOptionsArray: chartOptionsArray => set({ chartOptionsArray }),
      setIsScrollEnabled: isScrollEnabled => set({ isScrollEnabled }),
      setIsLandscapeMode: isLandscapeMode => set({ isLandscapeMode }),
      setIsTablet: isTablet => set({ isTablet }),
      markBatteryReplaced: ({ device_id: deviceId, bat_accu_dpid: dpid }) => {
        // The organisation is that of the moment of the press.
        const request = { slug: slug.current ?? '', deviceId, dpid, resetValue: 0 };
        const confirm = () => void dispatch(ResetDatapointActions.resetDatapointProgress(request));
        dispatch(showBatterReplaceConfirmDialog(confirm));
      },
      saveBatteryStatusReportInCSV: report => void saveBatteryStatusReportInCSV(dispatch, report),
      openWaterfallEventBottomSheet: ({ chartOptionIndex }) =>
        screen.openWaterfallEventBottomSheet(get().chartOptionsArray, chartOptionIndex),
      tableRedirection: row => handleDashboardTableRedirection(navigation, row),
      prevWidgetPressExhausted: screen.setIsPrevWidgetPressExhausted,
      nextWidgetPressExhausted: screen.setIsNextWidgetPressExhausted,
      playBtnPressHaptics: () => VTHapticFeedback.soft(),
      onMapChartBubbleTouch: bubble => {
        VTHapticFeedback.tap();
        showMapChartAlarmDialog(dispatch, bubble, navigation);
      },
      onMapChartInfoTouch: kind => {
        VTHapticFeedback.soft();
        dispatch(showMapChartInfoDialog(kind));
      },
    }));
  const [dashboardWebviewBridge] = useState(makeBridge);
  const { WebViewWithBridge, postMessage } = useWebViewBridge({ appBridge: dashboardWebviewBridge, postMessageSchema });
  return {
    dashboardWebviewBridge,
    WebViewWithBridge,
    removeBatteryReplacedDevice: (deviceId: number | string) =>
      postMessage(typeRemoveBatteryReplacedDevice, { deviceId }),
    onNextWidgetPress: () => postMessage(typeNextWidgetPress),
    onPrevWidgetPress: () => postMessage(typePrevWidgetPress),
  };
};
