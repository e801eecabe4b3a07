// The screens that the device stack shows of device details.
import { emptyScreen } from '@/components/screen-state/emptyStack';

export { DeviceDetailsContainer } from './screens/DeviceDetailsContainer';
export const DeviceSensorList = emptyScreen('Sensors');
export const SensorSettingsContainer = emptyScreen('Sensor Settings');
