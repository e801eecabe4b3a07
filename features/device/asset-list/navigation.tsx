// The asset list's own screens; the stack that holds them stands in the app's navigation.
import { onDemand } from '@/components/screen-state/onDemand';

export const CreateGroupContainer = onDemand(
  async () => (await import('./screens/CreateGroupContainer')).CreateGroupContainer,
);
export const DeviceList = onDemand(async () => (await import('./screens/DeviceList')).DeviceList);
