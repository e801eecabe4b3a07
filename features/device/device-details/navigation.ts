// The screens that the device stack shows of device details.
import { onDemand } from '@/components/screen-state/onDemand';
import { emptyScreen } from '@/components/screen-state/emptyStack';

export const DeviceDetailsContainer = onDemand(
  async () => (await import('./screens/DeviceDetailsContainer')).DeviceDetailsContainer,
);
export const DeviceSensorList = emptyScreen('Sensors');
export const SensorSettingsContainer = emptyScreen('Sensor Settings');
