// The profiles that suit a type of sensor, and the saved profile of the sensor on screen.
import { recordOf, resultsOf } from '@/core/api/shape';
import { failureText } from '@/core/utils/serverMessage';
import { httpGet } from '@/core/api/verbs';
import { type DeviceProfileRecord, holdsSettings } from '@/core/records/profile';
import { profileShape } from '@/core/records/shapes';
import { question } from '@/core/sagas/cloud';
import { action, madeBy } from '@/core/sagas/operation';
import type { RootState } from '@/core/store';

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
const List = GetDeviceProfilesActions;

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
const Download = DeviceProfileDownloadActions;

export const GetDeviceProfilesActionTypes = {
  GET_DEVICE_PROFILES_PROGRESS: List.getDeviceProfiles.type,
  GET_DEVICE_PROFILES_SUCCESS: List.getDeviceProfilesSuccess.type,
  GET_DEVICE_PROFILES_FAILURE: List.getDeviceProfilesFailure.type,
  GET_DEVICE_PROFILES_RESET_STATE: List.resetGetDeviceProfilesState.type,
  DEVICE_PROFILE_DOWNLOAD_PROGRESS: Download.downloadDeviceProfile.type,
  DEVICE_PROFILE_DOWNLOAD_SUCCESS: Download.deviceProfileDownloadSuccess.type,
  DEVICE_PROFILE_DOWNLOAD_FAILURE: Download.deviceProfileDownloadFailure.type,
  DEVICE_PROFILE_DOWNLOAD_RESET: Download.resetDeviceProfileDownloadState.type,
} as const;

export const DeviceProfileDownloadActionTypes = GetDeviceProfilesActionTypes;

const policy = { timeoutMs: 30_000 };
const tries = { count: 3 };

export const getDeviceProfileByProfileUUID = async ({ slug, profile_uuid, isEdit }: ProfileRequest) => {
  const path = `orgs/${slug}/device_profiles/${profile_uuid}${isEdit ? '/edit' : ''}`;
  const answer = await httpGet(path, null, policy);
  if (!holdsSettings(answer)) throw new Error('The answer holds no settings');
  return recordOf<DeviceProfileRecord>(answer, profileShape);
};

const suitable = question({
  asks: List.getDeviceProfiles,
  answers: List.getDeviceProfilesSuccess,
  fails: madeBy(List.getDeviceProfilesFailure, (_told: string, _request: unknown, error: unknown) =>
    List.getDeviceProfilesFailure(failureText(error, 'fetching the device profiles')),
  ),
  forgets: List.resetGetDeviceProfilesState,
  send: async ({ payload: { slug, device_type } }) => {
    const path = `orgs/${slug}/device_profiles?compatible_device_type=${encodeURIComponent(device_type)}`;
    return resultsOf<DeviceProfileRecord>(await httpGet(path, null, policy), profileShape);
  },
  tries,
});

const download = question({
  asks: Download.downloadDeviceProfile,
  answers: Download.deviceProfileDownloadSuccess,
  fails: madeBy(Download.deviceProfileDownloadFailure, (_told: string, _request: unknown, error: unknown) =>
    Download.deviceProfileDownloadFailure(failureText(error, 'downloading the device profile')),
  ),
  forgets: Download.resetDeviceProfileDownloadState,
  send: ({ payload }) => getDeviceProfileByProfileUUID(payload),
  tries,
});

export const watchGetDeviceProfilesSaga = suitable.watch;
export const getDeviceProfilesReducer = suitable.slice<{ deviceProfileList?: readonly DeviceProfileRecord[] }>(
  {},
  ({ payload }) => ({ deviceProfileList: payload }),
);

interface SavedProfile {
  /** As last saved: what edits are compared with. */
  profileDownload?: DeviceProfileRecord;
  /** The id under which the profile was requested. A save has to go to the same one. */
  profileUuid?: string;
}

export const watchDeviceProfileDownloadSaga = download.watch;
export const deviceProfileDownloadReducer = download.slice<SavedProfile>(
  {},
  ({ payload }) => ({ profileDownload: payload }),
  on =>
    on(Download.downloadDeviceProfile, (_, { payload }) => ({ status: 'PROGRESS', profileUuid: payload.profile_uuid })),
);
export type ProfileDownloadState = ReturnType<typeof deviceProfileDownloadReducer>;

export const selectProfileDownload = (state: RootState) => state.features.devices.deviceProfileDownload;
