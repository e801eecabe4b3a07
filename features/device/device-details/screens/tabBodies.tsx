// What each tab shows: one line a feature.
import type { ComponentType } from 'react';
import { NothingYet } from '@/components/screen-state/emptyStack';
import type { ScreenProps } from '@/core/navigation';
import { DeviceActivityContainer } from '@/features/activity-logs/views';
import { DeviceDataContainer, SensorDashboardContainer } from '@/features/device/device-data/views';
import { DeviceDetailsTestIDs } from '../testIds';
import type { DeviceDetailsParams, TabKey } from './tabs';

export interface TabBodyProps extends Pick<DeviceDetailsParams, 'deviceId' | 'otherParams'> {
  navigation: ScreenProps<'DeviceDetails'>['navigation'];
  testID?: string;
}

/** A body is made when its tab is first shown, and anew for another sensor. */
export const tabBodies: Record<TabKey, ComponentType<TabBodyProps>> = {
  sensorDashboard: SensorDashboardContainer,
  deviceData: DeviceDataContainer,
  deviceSettings: NothingYet,
  deviceLogs: DeviceActivityContainer,
  deviceLocation: NothingYet,
};

export const bodyTestIds: { [key in TabKey]?: string } = {
  sensorDashboard: DeviceDetailsTestIDs.SENSOR_DASHBOARD,
  deviceData: DeviceDetailsTestIDs.DEVICE_DATA,
  deviceSettings: DeviceDetailsTestIDs.SETTINGS,
};
