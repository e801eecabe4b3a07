/*
 * Ties the route name to the params that its screen takes.
 */
import type { DeviceDetailsParams } from './screens/tabs';

export type DeviceDetailsRoutes = {
  DeviceDetails: DeviceDetailsParams;
};
