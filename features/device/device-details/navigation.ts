// The screens that the device stack shows of device details.
import { onDemand } from '@/components/screen-state/onDemand';
export const DeviceDetailsContainer = onDemand(
  async () => (await import('./screens/DeviceDetailsContainer')).DeviceDetailsContainer,
);
