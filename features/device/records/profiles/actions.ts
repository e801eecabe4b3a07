// The profiles that suit a type of sensor, and the saved profile of the sensor on screen.
import type { DeviceProfileRecord } from '@/core/records/profile';
import { action } from '@/core/sagas/operation';

export interface ProfileRequest {
  slug: string;
  profile_uuid: string;
  /** Asks for the form that is meant to be changed and sent back. */
  isEdit?: boolean;
}

export const GetDeviceProfilesActions = {
  getDeviceProfiles: action(
    'FEATURES/DEVICE/DEVICE-PROFILE/GET_DEVICE_PROFILES_PROGRESS',
    (payload: { slug: string; device_type: string }) => ({ payload }),
  ),
  getDeviceProfilesSuccess: action(
    'FEATURES/DEVICE/DEVICE-PROFILE/GET_DEVICE_PROFILES_SUCCESS',
    (payload: readonly DeviceProfileRecord[]) => ({ payload }),
  ),
  getDeviceProfilesFailure: action('FEATURES/DEVICE/DEVICE-PROFILE/GET_DEVICE_PROFILES_FAILURE', (error: string) => ({
    error,
  })),
  resetGetDeviceProfilesState: action('FEATURES/DEVICE/DEVICE-PROFILE/GET_DEVICE_PROFILES_RESET_STATE'),
};

export const DeviceProfileDownloadActions = {
  downloadDeviceProfile: action(
    'FEATURES/DEVICE-PROFILE/DEVICE_PROFILE_DOWNLOAD_PROGRESS',
    (payload: ProfileRequest) => ({ payload }),
  ),
  deviceProfileDownloadSuccess: action(
    'FEATURES/DEVICE-PROFILE/DEVICE_PROFILE_DOWNLOAD_SUCCESS',
    (payload: DeviceProfileRecord) => ({ payload }),
  ),
  deviceProfileDownloadFailure: action('FEATURES/DEVICE-PROFILE/DEVICE_PROFILE_DOWNLOAD_FAILURE', (error: string) => ({
    error,
  })),
  resetDeviceProfileDownloadState: action('FEATURES/DEVICE-PROFILE/DEVICE_PROFILE_DOWNLOAD_RESET'),
};

export const GetDeviceProfilesActionTypes = {
  GET_DEVICE_PROFILES_PROGRESS: GetDeviceProfilesActions.getDeviceProfiles.type,
  GET_DEVICE_PROFILES_SUCCESS: GetDeviceProfilesActions.getDeviceProfilesSuccess.type,
  GET_DEVICE_PROFILES_FAILURE: GetDeviceProfilesActions.getDeviceProfilesFailure.type,
  GET_DEVICE_PROFILES_RESET_STATE: GetDeviceProfilesActions.resetGetDeviceProfilesState.type,
  DEVICE_PROFILE_DOWNLOAD_PROGRESS: DeviceProfileDownloadActions.downloadDeviceProfile.type,
  DEVICE_PROFILE_DOWNLOAD_SUCCESS: DeviceProfileDownloadActions.deviceProfileDownloadSuccess.type,
  DEVICE_PROFILE_DOWNLOAD_FAILURE: DeviceProfileDownloadActions.deviceProfileDownloadFailure.type,
  DEVICE_PROFILE_DOWNLOAD_RESET: DeviceProfileDownloadActions.resetDeviceProfileDownloadState.type,
} as const;

export const DeviceProfileDownloadActionTypes = GetDeviceProfilesActionTypes;
