import type { DeviceIntegrity } from './deviceIntegrity.types';

// A browser has no system that could be broken open, so there is nothing to wait for.
export const checkDeviceIntegrity: DeviceIntegrity['checkDeviceIntegrity'] = async () => undefined;
