import type { RootState } from '@/core/store';

export const selectDatapoints = (state: RootState) => state.features.devices.deviceDetails.datapoints;
export const selectHistoricalData = (state: RootState) => state.features.devices.deviceDetails.historicalData;
export const selectLiveData = (state: RootState) => state.features.devices.liveData;
export const selectRawDatapoints = (state: RootState) => state.features.devices.rawDatapoints;
export const selectSensorDashboard = (state: RootState) => state.features.devices.sensorDashboard;
export const selectWidgetData = (state: RootState) => state.features.devices.sensorWidgetData;
