/*
 * Read slices under `features.devices`, so the reducers must be mounted there under these keys.
 */
import type { RootState } from '@/core/store';

export const selectLiveData = (state: RootState) => state.features.devices.liveData;
export const selectSensorDashboard = (state: RootState) => state.features.devices.sensorDashboard;
export const selectWidgetData = (state: RootState) => state.features.devices.sensorWidgetData;
