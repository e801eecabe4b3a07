import * as Application from 'expo-application';
import * as Battery from 'expo-battery';
import * as ExpoDevice from 'expo-device';
import * as Location from 'expo-location';
import { appManifest } from '@/core/config/manifest';
import type { Device } from './device.types';

export type { DeviceDetails } from './device.types';

export const isTabletDevice: Device['isTabletDevice'] = () => ExpoDevice.deviceType === ExpoDevice.DeviceType.TABLET;

export const installedVersion: Device['installedVersion'] = () =>
  Application.nativeApplicationVersion ?? appManifest.version;

export const readDeviceDetails: Device['readDeviceDetails'] = async () => ({
  batteryLevel: await Battery.getBatteryLevelAsync(),
  phoneName: ExpoDevice.deviceName ?? '',
  device: ExpoDevice.designName ?? ExpoDevice.productName ?? '',
  deviceId: String(ExpoDevice.modelId ?? ExpoDevice.osBuildId ?? ''),
  model: ExpoDevice.modelName ?? '',
  systemVersion: ExpoDevice.osVersion ?? '',
  readableVersion: `${installedVersion()}.${Application.nativeBuildVersion ?? '0'}`,
  isLocationEnabled: await Location.hasServicesEnabledAsync(),
});
