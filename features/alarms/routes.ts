import type { DeviceImagesParams } from '@/components/kit/Viewers/DeviceImagesScreen';

// `object` stands where a screen's parameters are not yet written down.
export type AlarmsRoutes = {
  AlarmsScreen: object | undefined;
  DeviceImagesScreen: DeviceImagesParams | undefined;
};
