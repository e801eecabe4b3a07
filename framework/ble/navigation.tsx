/*
 * Loads two sensor screens on demand, each through a dynamic import of its own module.
 */
import { onDemand } from '@/components/screen-state/onDemand';

export const BLEDeviceListScreen = onDemand(
  async () => (await import('./chooser/BLEDeviceListScreen')).BLEDeviceListScreen,
);
export const BLEFrameworkTestScreen = onDemand(
  async () => (await import('./testScreen/BLEFrameworkTestScreen')).BLEFrameworkTestScreen,
);
