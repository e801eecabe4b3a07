// What each tab shows: one line a feature. A body is made when its tab is first shown, and anew for another sensor.
import type { ComponentType } from 'react';
import { onDemand } from '@/components/screen-state/onDemand';
import { DeviceActivityContainer } from '@/features/activity-logs/views';
import { DeviceDataContainer, SensorDashboardContainer } from '@/features/device/device-data/views';
import { DeviceSettingsContainer } from '../settingsTab/DeviceSettingsContainer';
import { DeviceDetailsTestIDs } from '../testIds';
import type { TabBodyProps } from './tabBodyProps';
import type { TabKey } from './tabs';

export const tabBodies: Record<TabKey, ComponentType<TabBodyProps>> = {
  sensorDashboard: SensorDashboardContainer,
  deviceData: DeviceDataContainer,
  deviceSettings: DeviceSettingsContainer,
  deviceLogs: DeviceActivityContainer,
  deviceLocation: onDemand(async () => (await import('../location/DeviceLocationContainer')).DeviceLocationContainer),
};

export const bodyTestIds: { [key in TabKey]?: string } = {
  sensorDashboard: DeviceDetailsTestIDs.SENSOR_DASHBOARD,
  deviceData: DeviceDetailsTestIDs.DEVICE_DATA,
  deviceSettings: DeviceDetailsTestIDs.SETTINGS,
};
