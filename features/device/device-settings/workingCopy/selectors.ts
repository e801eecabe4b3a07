import { getCurrentSensorDataFromProfile, SensorTypes } from '@/core/records/profile';
import type { RootState } from '@/core/store';
import { selectProfileDownload } from '@/features/device/records/public';
import { isSameProfile } from './parts';

export const selectSensorSettings = (state: RootState) =>
  state.features.devices.deviceSettingsController.currentNewSensorSettings;

export const selectWorkingCopy = (state: RootState) => selectSensorSettings(state).newSettings ?? undefined;

export const selectAccelerometer = (state: RootState) =>
  getCurrentSensorDataFromProfile(selectWorkingCopy(state), SensorTypes.ACCELEROMETER);

/** Both profiles share every part that wasn't changed, so this is cheap enough to ask after each action. */
export const selectIsSaved = (state: RootState): boolean =>
  isSameProfile(selectWorkingCopy(state), selectProfileDownload(state).profileDownload);
