import { appManifest } from '@/core/config/manifest';
import type { Device } from './device.types';

export type { DeviceDetails } from './device.types';

/** Shorter side of the smallest tablets, in points. */
const tabletSide = 600;

export const isTabletDevice: Device['isTabletDevice'] = () =>
  typeof window !== 'undefined' && Math.min(window.innerWidth, window.innerHeight) >= tabletSide;

export const installedVersion: Device['installedVersion'] = () => appManifest.version;

type Battery = { getBattery?: () => Promise<{ level: number }> };

export const readDeviceDetails: Device['readDeviceDetails'] = async () => {
  const agent = navigator.userAgent;
  const battery = await (navigator as Battery).getBattery?.().catch(() => undefined);
  return {
    batteryLevel: battery?.level ?? -1,
    phoneName: 'Browser',
    device: navigator.platform,
    deviceId: 'browser',
    model: /(Firefox|Edg|Chrome|Safari)\/[\d.]+/.exec(agent)?.[0] ?? 'Browser',
    systemVersion: /\(([^)]*)\)/.exec(agent)?.[1] ?? '',
    readableVersion: appManifest.version,
    isLocationEnabled: 'geolocation' in navigator,
  };
};
