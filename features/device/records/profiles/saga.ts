import { call, put, takeLatest } from 'typed-redux-saga';
import { listOf, recordOf } from '@/core/api/shape';
import { failureText, httpGet, safeSaga } from '@/core/http';
import { type DeviceProfileRecord, holdsSettings } from '@/core/records/profile';
import { profileShape } from '@/core/records/shapes';
import {
  DeviceProfileDownloadActions as Download,
  GetDeviceProfilesActions as List,
  type ProfileRequest,
} from './actions';

const policy = { count: 3, timeoutMs: 30_000 };

/** Also for flows that need a profile and leave the one on screen alone. */
export const getDeviceProfileByProfileUUID = async ({ slug, profile_uuid, isEdit }: ProfileRequest) => {
  const path = `orgs/${slug}/device_profiles/${profile_uuid}${isEdit ? '/edit' : ''}`;
  const answer = await httpGet<unknown>(path, null, policy);
  if (!holdsSettings(answer)) throw new Error('The answer holds no settings');
  return recordOf<DeviceProfileRecord>(answer, profileShape);
};

const getProfilesFor = async ({ slug, device_type }: { slug: string; device_type: string }) => {
  const path = `orgs/${slug}/device_profiles?compatible_device_type=${encodeURIComponent(device_type)}`;
  const { results } = await httpGet<{ results?: unknown }>(path, null, policy);
  return listOf<DeviceProfileRecord>(results, profileShape);
};

function* fetchProfiles({ payload }: ReturnType<typeof List.getDeviceProfiles>) {
  console.debug('get profile data: ', JSON.stringify(payload));
  yield* put(List.getDeviceProfilesSuccess(yield* call(getProfilesFor, payload)));
}

function* fetchProfilesFailed(error: unknown) {
  yield* put(List.getDeviceProfilesFailure(failureText(error, 'fetching the device profiles')));
}

export function* deviceProfileDownloadSaga({ payload }: ReturnType<typeof Download.downloadDeviceProfile>) {
  const profile = yield* call(getDeviceProfileByProfileUUID, payload);
  yield* put(Download.deviceProfileDownloadSuccess(profile));
}

function* downloadFailed(error: unknown) {
  yield* put(Download.deviceProfileDownloadFailure(failureText(error, 'downloading the device profile')));
}

export function* watchGetDeviceProfilesSaga() {
  const { type } = List.getDeviceProfiles;
  yield* takeLatest(type, safeSaga(fetchProfiles, { progressId: type, onError: fetchProfilesFailed }));
}

export function* watchDeviceProfileDownloadSaga() {
  const { type } = Download.downloadDeviceProfile;
  // The next sensor on screen must not get the last one's profile.
  const outdatedBy = [Download.resetDeviceProfileDownloadState.type];
  yield* takeLatest(
    type,
    safeSaga(deviceProfileDownloadSaga, { progressId: type, outdatedBy, onError: downloadFailed }),
  );
}
