// The "Dashboard" tab of a sensor: its latest readings and alarms at a glance.
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTView } from '@/components/core';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { useBridgeEnvelopes } from '@/components/webview/bridge/bridgeHooks';
import {
  typeSensorDashboardBtnHaptics,
  typeSensorDashboardChartDataArray,
  typeSensorDashboardDataPointArray,
  typeTableRedirection,
} from '@/components/webview/contracts/sensorDashboard';
import type { OpensScreens } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { selectDeviceDetails } from '@/features/device/records/public';
import { selectWidgetData } from '../selectors';
import { useSensorDashboardWebviewBridge } from './bridge';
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

export const SensorDashboardContainer = ({ deviceId, navigation, testID = '' }: SensorDashboardContainerProps) => {
  const { sensorDashboardWebviewBridge: bridge, WebViewWithBridge } = useSensorDashboardWebviewBridge();
  const [range, setRange] = useState<DateRangeText>(SDDateRangeType.Last7days);
  const { device } = useAppSelector(selectDeviceDetails);
  const { widgetDataList } = useAppSelector(selectWidgetData);
  const widgets = useSensorDashboard(deviceId, range);

  useEffect(() => {
    const data = { dataPointArray: widgets };
    void bridge.getState().setSensorDashboardData({ type: typeSensorDashboardDataPointArray, data });
  }, [bridge, widgets]);
  useEffect(() => {
    const data = { chartDataArray: widgetDataList };
    void bridge.getState().setSensorDashboardData({ type: typeSensorDashboardChartDataArray, data });
  }, [bridge, widgetDataList]);
  useBridgeEnvelopes(bridge, 'sensorDashboardData', ({ type, data }) => {
    if (type === typeSensorDashboardBtnHaptics) VTHapticFeedback.soft();
    if (type !== typeTableRedirection || !device) return;
    const { rowData, ...rest } = data;
    handleSensorDashboardTableRedirection(navigation, { ...rest, rowData: { ...rowData, deviceOrGroupData: device } });
  });

  return (
    <VTView style={styles.tab}>
      <VTView style={styles.header}>
        <SensorActivityTimestamp />
        <DateRangeField range={range} onChoose={setRange} testID={testID} />
      </VTView>
      <WebViewWithBridge errorId="Sensor Dashboard Chart" scrollEnabled />
    </VTView>
  );
};

const styles = StyleSheet.create({ tab: { flex: 1 }, header: { paddingHorizontal: 16, paddingVertical: 12, gap: 12 } });
