import type { RootState } from '@/core/store';

export const selectDatapoints = (state: RootState) => state.features.devices.deviceDetails.datapoints;
export const selectHistoricalData = (state: RootState) => state.features.devices.deviceDetails.historicalData;
export const selectRawDatapoints = (state: RootState) => state.features.devices.rawDatapoints;
export const selectSettingsUpdate = (state: RootState) => state.features.devices.deviceDetailsUpdate;
