import type { RootState } from '@/core/store';

export const selectDeviceDetails = (state: RootState) => state.features.devices.deviceDetails.settings;
