import { onDemand } from '@/components/screen-state/onDemand';

export const DeviceSensorList = onDemand(async () => (await import('./sensorList/DeviceSensorList')).DeviceSensorList);
export const SensorSettingsContainer = onDemand(
  async () => (await import('./sensorPages/SensorSettingsContainer')).SensorSettingsContainer,
);
