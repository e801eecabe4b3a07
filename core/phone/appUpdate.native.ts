/*
 * Drives the store's update flow on Android through one client that all calls share. A flexible
 * update is started first, reports its progress to the listeners while it downloads, and is
 * installed by a separate call. On other systems a start resolves without doing anything.
 */
import { Platform } from 'react-native';
import InAppUpdates, { IAUInstallStatus, IAUUpdateKind, type StatusUpdateEvent } from 'sp-react-native-in-app-updates';
import type { AppUpdate, InstallStatus } from './appUpdate.types';

export type { InstallStatus } from './appUpdate.types';

const client = new InAppUpdates(false);

/**
 * A status missing here reaches the handler as 'other'.
 */
const names: Partial<Record<IAUInstallStatus, InstallStatus['status']>> = {
  [IAUInstallStatus.DOWNLOADING]: 'downloading',
  [IAUInstallStatus.DOWNLOADED]: 'downloaded',
};

export const appUpdate: AppUpdate = {
  startUpdate: async kind => {
    if (Platform.OS !== 'android') return;
    await client.startUpdate({ updateType: kind === 'immediate' ? IAUUpdateKind.IMMEDIATE : IAUUpdateKind.FLEXIBLE });
  },
  // Each listener gets a wrapper of its own, which turns the counts into numbers: both "2048" and
  // 2048 arrive as 2048.
  listenToInstallStatus: handler => {
    // The service gives the byte counts as texts on some phones.
    const onStatus = ({ status, bytesDownloaded, totalBytesToDownload }: StatusUpdateEvent): void =>
      handler({
        status: names[status] ?? 'other',
        bytesDownloaded: Number(bytesDownloaded),
        totalBytesToDownload: Number(totalBytesToDownload),
      });
    client.addStatusUpdateListener(onStatus);
    // Must be the same function that was added, since it is found by identity.
    return () => client.removeStatusUpdateListener(onStatus);
  },
  installUpdate: () => client.installUpdate(),
};
