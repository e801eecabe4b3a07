/*
 * Records starts and installs only. The handler for the install status is never called, so no
 * progress arrives, and unsubscribing does nothing.
 */
import type { AppUpdate } from './appUpdate.types';
import { recordPhoneCall } from './records';

export type { InstallStatus } from './appUpdate.types';

export const appUpdate: AppUpdate = {
  startUpdate: async kind => recordPhoneCall('appUpdate', 'start', kind),
  listenToInstallStatus: () => () => undefined,
  installUpdate: () => recordPhoneCall('appUpdate', 'install'),
};
