import type { RootState } from '@/core/store';

export const selectDevicePhotos = (state: RootState) => state.features.devices.devicePhotos;
