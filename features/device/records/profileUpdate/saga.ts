import { call, put, takeEvery } from 'typed-redux-saga';
import { recordOf } from '@/core/api/shape';
import {
  httpPut,
  removeProgressFor,
  safeSaga,
  showAPIErrorToast,
  showProgressFor,
  toast,
  UPLOAD_DEVICE_PROFILE_PROCESS_ID,
} from '@/core/http';
import {
  type DeviceProfileRecord,
  type DeviceProfileUpdateObject,
  holdsSettings,
  removeNotRequiredKeys,
} from '@/core/records/profile';
import { profileShape } from '@/core/records/shapes';
import { selectState } from '@/core/store';
import { withOwnChanges } from '@/core/utils/ownChanges';
import { DeviceProfileDownloadActions } from '../profiles/actions';
import { getDeviceProfileByProfileUUID } from '../profiles/saga';
import { selectProfileDownload } from '../profiles/selectors';
import { ProfileUpdateActions as Actions } from './actions';

type UpdateRequest = ReturnType<typeof Actions.updateProfile>;

/** Also for flows that write a profile they changed themselves. */
export const updateProfile = async (slug: string, profileObject: DeviceProfileUpdateObject, profileUUID: string) => {
  const policy = { count: 3, timeoutMs: 30_000 };
  const answer = await httpPut<unknown>(`orgs/${slug}/device_profiles/${profileUUID}`, profileObject, policy);
  return recordOf<DeviceProfileRecord>(holdsSettings(answer) ? answer : profileObject, profileShape);
};

/** A colleague may have changed other settings since this profile was read: those stay. */
function* withTheirChanges({ slug, profileObject, profileUUID }: UpdateRequest['payload']) {
  const { profileDownload: before } = yield* selectState(selectProfileDownload);
  if (!before) return profileObject;
  const fresh = yield* call(getDeviceProfileByProfileUUID, { slug, profile_uuid: profileUUID });
  const [known, now] = [before, fresh].map(removeNotRequiredKeys);
  return withOwnChanges(known, profileObject, now, ['port', 'datapoint_type']) ?? profileObject;
}

/** Shows the saved profile, unless another sensor was opened meanwhile. */
function* showSaved(saved: DeviceProfileRecord, profileUUID: string) {
  const { profileUuid } = yield* selectState(selectProfileDownload);
  if (profileUuid !== profileUUID) return;
  yield* put(Actions.copyEditedProfileType(saved));
  yield* put(DeviceProfileDownloadActions.deviceProfileDownloadSuccess(saved));
}

function* saveProfile({ payload }: UpdateRequest) {
  const { slug, profileObject, profileUUID, isSensorSetting } = payload;
  if (isSensorSetting) yield* put(showProgressFor(UPLOAD_DEVICE_PROFILE_PROCESS_ID));
  const sent = isSensorSetting ? yield* withTheirChanges(payload) : profileObject;
  const saved = yield* call(updateProfile, slug, sent, profileUUID);
  yield* put(Actions.updateProfileSuccess(saved));
  if (!isSensorSetting) return;
  yield* put(removeProgressFor(UPLOAD_DEVICE_PROFILE_PROCESS_ID));
  yield* showSaved(saved, profileUUID);
  yield* put(toast({ title: '', message: 'Device Settings updated successfully', kind: 'success' }));
}

function* saveFailed(error: unknown, { payload }: UpdateRequest) {
  yield* put(removeProgressFor(UPLOAD_DEVICE_PROFILE_PROCESS_ID));
  yield* put(Actions.updateProfileFailure(error));
  return payload.isSensorSetting ? yield* showAPIErrorToast(error) : undefined;
}

export function* watchUpdateProfileSaga() {
  const { type } = Actions.updateProfile;
  yield* takeEvery(type, safeSaga(saveProfile, { progressId: type, onError: saveFailed }));
}
