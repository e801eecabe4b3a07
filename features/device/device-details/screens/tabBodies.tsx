// What each tab shows: one line a feature. A body is made when its tab is first shown, and anew for another sensor.
import type { ComponentType } from 'react';
import { onDemand } from '@/components/screen-state/onDemand';
import { DeviceDetailsTestIDs } from '../testIds';
import type { TabBodyProps } from './tabBodyProps';
import type { TabKey } from './tabs';

// Read one by one, so that the tabs stand before the first body is ready.
const data = () => import('@/features/device/device-data/views');
const logs = () => import('@/features/activity-logs/views');
const settings = () => import('../settingsTab/DeviceSettingsContainer');
const location = () => import('../location/DeviceLocationContainer');

export const tabBodies: Record<TabKey, ComponentType<TabBodyProps>> = {
  sensorDashboard: onDemand(async () => (await data()).SensorDashboardContainer),
  deviceData: onDemand(async () => (await data()).DeviceDataContainer),
  deviceSettings: onDemand(async () => (await settings()).DeviceSettingsContainer),
  deviceLogs: onDemand(async () => (await logs()).DeviceActivityContainer),
  deviceLocation: onDemand(async () => (await location()).DeviceLocationContainer),
};

export const bodyTestIds: { [key in TabKey]?: string } = {
  sensorDashboard: DeviceDetailsTestIDs.SENSOR_DASHBOARD,
  deviceData: DeviceDetailsTestIDs.DEVICE_DATA,
  deviceSettings: DeviceDetailsTestIDs.SETTINGS,
};
