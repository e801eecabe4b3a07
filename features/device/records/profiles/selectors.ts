import type { RootState } from '@/core/store';

export const selectProfileDownload = (state: RootState) => state.features.devices.deviceProfileDownload;
