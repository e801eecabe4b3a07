// The "Dashboard" tab of a sensor: its latest readings and alarms at a glance.
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTView } from '@/components/kit/VTView/VTView';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { useBridgeEnvelopes } from '@/components/webview/bridge/bridgeHooks';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import {
  typeRetrySensorWidget,
  typeSensorDashboardBtnHaptics,
  typeSensorDashboardChartDataArray,
  typeSensorDashboardDataPointArray,
  typeTableRedirection,
} from '@/components/webview/contracts/sensorDashboard';
import type { OpensScreens } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectDeviceDetails } from '@/features/device/records/public';
import { selectWidgetData } from '../selectors';
import { useSensorDashboardWebviewBridge } from './bridge';
import { GetWidgetDataActions } from '../sensorDashboard/sensorDashboard';
import { DateRangeField } from './DateRangeField';
import { type DateRangeText, SDDateRangeType } from './dateRanges';
import { handleSensorDashboardTableRedirection } from './redirect';
import { SensorActivityTimestamp } from './SensorActivityTimestamp';
import { useSensorDashboard } from './useSensorDashboard';

interface SensorDashboardContainerProps {
  deviceId: number | string;
  navigation: OpensScreens;
  testID?: string;
}

/**
 * Data goes two ways through the bridge. The matched widgets and their readings are pushed to the
 * chart page by two effects, and presses on the page come back as envelopes. Choosing another
 * range changes the argument of useSensorDashboard, which supplies the matched widgets.
 */
export const SensorDashboardContainer = ({ deviceId, navigation, testID = '' }: SensorDashboardContainerProps) => {
  // The bridge is made once for each mounted tab and stays the same object, so the effects below
  // run again only when their data changes.
  const { sensorDashboardWebviewBridge: bridge, WebViewWithBridge } = useSensorDashboardWebviewBridge();
  const [range, setRange] = useState<DateRangeText>(SDDateRangeType.Last7days);
  const { device } = useAppSelector(selectDeviceDetails);
  const dispatch = useAppDispatch();
  const { widgetDataList, failedRequests } = useAppSelector(selectWidgetData);
  const { matched, hasFailed, ask } = useSensorDashboard(deviceId, range);

  useEffect(() => {
    // Until the widgets are matched the page is sent no layout, rather than an empty one.
    if (!matched) return;
    const data = { dataPointArray: matched.widgets, unaskedWidgets: matched.unasked };
    void bridge.getState().setSensorDashboardData({ type: typeSensorDashboardDataPointArray, data });
  }, [bridge, matched]);
  // Readings and failures travel in one message, so the page gets both from the same state.
  // Widgets are named there by uuid alone.
  useEffect(() => {
    const failedWidgets = failedRequests.map(({ widgetUuid }) => widgetUuid);
    const data = { chartDataArray: widgetDataList, failedWidgets };
    void bridge.getState().setSensorDashboardData({ type: typeSensorDashboardChartDataArray, data });
  }, [bridge, widgetDataList, failedRequests]);
  useBridgeEnvelopes(bridge, 'sensorDashboardData', ({ type, data }) => {
    if (type === typeSensorDashboardBtnHaptics) VTHapticFeedback.soft();
    if (type === typeRetrySensorWidget) {
      // The page knows only the uuid, so the full request is looked up among the failed ones. If
      // it is no longer there, for instance because a repeat is already under way, the press does
      // nothing.
      const request = failedRequests.find(({ widgetUuid }) => widgetUuid === data.widgetUuid);
      if (request) dispatch(GetWidgetDataActions.fetchWidgetData(request));
    }
    // Only this last case needs the device, which is why haptics and retries are dealt with above:
    // they work even before the device is loaded.
    if (type !== typeTableRedirection || !device) return;
    const { rowData, ...rest } = data;
    // The row is given the device record from the store, which replaces any that came with the
    // message. The alarms screen receives it as a parameter.
    handleSensorDashboardTableRedirection(navigation, { ...rest, rowData: { ...rowData, deviceOrGroupData: device } });
  });

  return (
    <VTView style={styles.tab}>
      <VTView style={styles.header}>
        <SensorActivityTimestamp />
        <DateRangeField range={range} onChoose={setRange} testID={testID} />
      </VTView>
      {hasFailed ? (
        <UnreadNotice text="The dashboard could not be loaded." onRetry={ask} />
      ) : (
        <WebViewWithBridge errorId="Sensor Dashboard Chart" scrollEnabled />
      )}
    </VTView>
  );
};

const styles = StyleSheet.create({ tab: { flex: 1 }, header: { paddingHorizontal: 16, paddingVertical: 12, gap: 12 } });
