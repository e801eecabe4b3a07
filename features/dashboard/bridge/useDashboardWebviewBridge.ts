// What the dashboard and its chart page share, and what the page may ask of the app.
import { useState } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { VTHapticFeedback } from '@/components/theme/haptics';
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import {
  createDashboardBridge,
  dashboardPosts,
  typeNextWidgetPress,
  typePrevWidgetPress,
  typeRemoveBatteryReplacedDevice,
} from '@/components/webview/contracts/dashboard';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';
import { useSlugContext } from '@/core/contexts';
import type { OpensScreens } from '@/core/navigation';
import { useAppDispatch, useAppStore } from '@/core/store';
import { getDeviceNameFromDeviceId, selectCachedDevices } from '@/features/device/assets/public';
import { ResetDatapointActions } from '@/features/device/records/public';
import { saveBatteryStatusReportInCSV, showBatterReplaceConfirmDialog } from './batteries';
import { showMapChartAlarmDialog } from './MapChartAlarmDialog';
import { showMapChartInfoDialog } from './mapChartHelp';
import { handleDashboardTableRedirection } from './tableRedirection';

/**
 * The hook needs `retryWidget` on top of the calls that the exported interface lists.
 */
interface PageCalls extends DashboardScreenCalls {
  retryWidget: (index: number) => void;
}

export interface DashboardScreenCalls {
  openWaterfallEventBottomSheet: (options: readonly ChartOptions[], index: number) => void;
  setIsPrevWidgetPressExhausted: (isFirst: boolean) => void;
  setIsNextWidgetPressExhausted: (isLast: boolean) => void;
}

/**
 * Made for one mounted screen. The handlers keep the `navigation` and `screen` of the first
 * render, so the functions passed in must still work after later renders.
 */
export const useDashboardWebviewBridge = (navigation: OpensScreens, screen: PageCalls) => {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const slug = useLatestRef(useSlugContext().slug);

  // Handlers that need fresh values fetch them when called: the slug from its ref, the devices
  // from the store, the chart options through `get()`.
  const makeBridge = () =>
    createDashboardBridge(get => ({
      markBatteryReplaced: ({ device_id: deviceId, bat_accu_dpid: dpid }) => {
        // The bridge is made once, so the current slug is read at the press.
        const request = { slug: slug.current ?? '', deviceId, dpid, resetValue: 0 };
        // Nothing is reset until the user confirms. The slug in `request` was already read when
        // the dialog opened.
        const confirm = () => void dispatch(ResetDatapointActions.resetDatapointProgress(request));
        const name = getDeviceNameFromDeviceId(selectCachedDevices(store.getState()), deviceId);
        dispatch(showBatterReplaceConfirmDialog(name, confirm));
      },
      // The promise can be dropped with `void`, because a failed save is caught inside and ends in
      // a toast.
      saveBatteryStatusReportInCSV: report => void saveBatteryStatusReportInCSV(dispatch, report),
      // The page sends just an index. The options are read from the bridge at the moment of the
      // call, so the index must refer to the list the bridge holds then.
      openWaterfallEventBottomSheet: ({ chartOptionIndex }) =>
        screen.openWaterfallEventBottomSheet(get().chartOptionsArray, chartOptionIndex),
      retryWidget: ({ chartOptionIndex }) => screen.retryWidget(chartOptionIndex),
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
  // The function itself is passed, not its result, so React builds the bridge for the first render
  // and keeps the same object afterwards. `makeBridge()` here would build an unused bridge on each
  // later render.
  const [dashboardWebviewBridge] = useState(makeBridge);
  const { WebViewWithBridge, postMessage } = useWebViewBridge({
    appBridge: dashboardWebviewBridge,
    postMessageSchema: dashboardPosts,
  });
  return {
    dashboardWebviewBridge,
    WebViewWithBridge,
    // Confirming a replacement does not post this by itself; whoever uses the hook has to call it
    // to tell the page that the device is gone.
    removeBatteryReplacedDevice: (deviceId: number | string) =>
      postMessage(typeRemoveBatteryReplacedDevice, { deviceId }),
    onNextWidgetPress: () => postMessage(typeNextWidgetPress),
    onPrevWidgetPress: () => postMessage(typePrevWidgetPress),
  };
};
