import type { DeviceProfileRecord } from '@/core/records/profile';
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { DeviceProfileDownloadActions as Download, GetDeviceProfilesActions as List } from './actions';

interface DeviceProfilesState {
  status: FetchStatus;
  deviceProfileList?: readonly DeviceProfileRecord[];
}

const noList: DeviceProfilesState = { status: 'INIT' };

export const getDeviceProfilesReducer = reducerOf(noList, on => {
  on(List.getDeviceProfiles, () => ({ status: 'PROGRESS' }));
  on(List.getDeviceProfilesSuccess, (_, { payload }) => ({ status: 'SUCCESS', deviceProfileList: payload }));
  on(List.getDeviceProfilesFailure, () => ({ status: 'ERROR' }));
  on(List.resetGetDeviceProfilesState, () => noList);
});

export interface ProfileDownloadState {
  status: FetchStatus;
  /** As last saved: what edits are compared with. */
  profileDownload?: DeviceProfileRecord;
  /** The id under which the profile was requested. A save has to go to the same one. */
  profileUuid?: string;
}

const noProfile: ProfileDownloadState = { status: 'INIT' };

export const deviceProfileDownloadReducer = reducerOf(noProfile, on => {
  on(Download.downloadDeviceProfile, (_, { payload }) => ({ status: 'PROGRESS', profileUuid: payload.profile_uuid }));
  on(Download.deviceProfileDownloadSuccess, ({ profileUuid }, { payload }) => ({
    status: 'SUCCESS',
    profileDownload: payload,
    profileUuid,
  }));
  on(Download.deviceProfileDownloadFailure, ({ profileUuid }) => ({ status: 'ERROR', profileUuid }));
  on(Download.resetDeviceProfileDownloadState, () => noProfile);
});
