// Saves the settings of a sensor: its whole profile, in which nothing is taken back that others changed meanwhile.
import { put, takeEvery } from 'typed-redux-saga';
import { recordOf } from '@/core/api/shape';
import { tryAgain } from '@/core/api/retry';
import { httpPut } from '@/core/api/verbs';
import { UPLOAD_DEVICE_PROFILE_PROCESS_ID } from '@/core/feedback/processIds';
import {
  type DeviceProfileRecord,
  type DeviceProfileUpdateObject,
  holdsSettings,
  removeNotRequiredKeys,
} from '@/core/records/profile';
import { profileShape } from '@/core/records/shapes';
import { reloading } from '@/core/reducer';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { change } from '@/core/sagas/cloud';
import { action, type ActionOf, madeBy } from '@/core/sagas/operation';
import { selectState } from '@/core/store';
import {
  DeviceProfileDownloadActions,
  getDeviceProfileByProfileUUID,
  type ProfileRequest,
  selectProfileDownload,
} from '../profiles/profiles';
import { savedWords } from '../theirChanges';
import { areSettingsContested, withOwnSettings } from './ownSettings';

const area = 'FEATURES/DEVICE/DEVICE_DETAILS/SETTINGS/PROFILE_EDITOR/UPDATE';

export const ProfileUpdateActions = {
  updateProfile: action(
    area,
    (
      slug: string,
      profileObject: DeviceProfileUpdateObject,
      profileUUID: string,
      isSensorSetting: boolean,
      /** The saved profile that the user has changed. */
      before: DeviceProfileRecord,
    ) => ({ payload: { slug, profileObject, profileUUID, isSensorSetting, before } }),
  ),
  /** `shown` names the profile whose pages show what was saved. */
  updateProfileSuccess: action(`${area}/SUCCESS`, (payload: DeviceProfileRecord, shown?: ProfileRequest) => ({
    payload,
    shown,
  })),
  updateProfileFailure: action(`${area}/FAILURE`, (error: unknown) => ({ error })),
  /** The working copy becomes what the cloud has saved. */
  copyEditedProfileType: action(`${area}/COPY_PROFILE_FOR_SENSOR_SETTINGS`, (profile: DeviceProfileRecord) => ({
    profile,
  })),
};
const Actions = ProfileUpdateActions;

export const ProfileUpdateActionTypes = {
  PROFILE_UPDATE: Actions.updateProfile.type,
  PROFILE_UPDATE_SUCCESS: Actions.updateProfileSuccess.type,
  PROFILE_UPDATE_FAILURE: Actions.updateProfileFailure.type,
  COPY_PROFILE_FOR_SENSOR_SETTINGS: Actions.copyEditedProfileType.type,
} as const;

const policy = { timeoutMs: 30_000 };
const tries = { count: 3 };

/** Only behind a fresh reading, also in each further try: others may have saved since the last one. */
const send = async ({ slug, profile_uuid }: ProfileRequest, edited: DeviceProfileUpdateObject) => {
  const answer = await httpPut(`orgs/${slug}/device_profiles/${profile_uuid}`, edited, policy);
  return recordOf<DeviceProfileRecord>(holdsSettings(answer) ? answer : edited, profileShape);
};

/** For workflows that change a profile themselves. An edit that finds nothing to change gives nothing to send. */
export const changeProfile = (
  request: ProfileRequest,
  edit: (fresh: DeviceProfileRecord) => Promise<DeviceProfileUpdateObject | undefined>,
): Promise<void> =>
  tryAgain(tries, async () => {
    const edited = await edit(await getDeviceProfileByProfileUUID(request));
    if (edited) await send(request, edited);
  });

const profileOf = ({ slug, profileUUID }: { slug: string; profileUUID: string }): ProfileRequest => ({
  slug,
  profile_uuid: profileUUID,
});

const save = async ({ payload }: ActionOf<typeof Actions.updateProfile>) => {
  const { profileObject: edited, before } = payload;
  const request = profileOf(payload);
  const fresh = removeNotRequiredKeys(await getDeviceProfileByProfileUUID(request));
  const known = removeNotRequiredKeys(before);
  return {
    saved: await send(request, withOwnSettings(known, edited, fresh)),
    isReplaced: areSettingsContested(known, edited, fresh),
  };
};

const saving = change({
  asks: Actions.updateProfile,
  answers: madeBy(
    Actions.updateProfileSuccess,
    ({ saved }: { saved: DeviceProfileRecord }, { payload }: ActionOf<typeof Actions.updateProfile>) =>
      Actions.updateProfileSuccess(saved, payload.isSensorSetting ? profileOf(payload) : undefined),
  ),
  fails: madeBy(Actions.updateProfileFailure, (_told: string, _request: unknown, error: unknown) =>
    Actions.updateProfileFailure(error),
  ),
  send: save,
  tries,
  spinner: ({ payload }) => (payload.isSensorSetting ? UPLOAD_DEVICE_PROFILE_PROCESS_ID : undefined),
  done: ({ payload }, { isReplaced }) =>
    payload.isSensorSetting
      ? { title: '', message: savedWords('Device Settings updated successfully', isReplaced) }
      : undefined,
  tells: (error, { payload }) => (payload.isSensorSetting ? reasonOf(error) : undefined),
});

/** Shows what was saved, unless another sensor was opened meanwhile. */
function* showSaved({ payload: saved, shown }: ActionOf<typeof Actions.updateProfileSuccess>) {
  const { profileUuid } = yield* selectState(selectProfileDownload);
  if (!shown || profileUuid !== shown.profile_uuid) return;
  yield* put(Actions.copyEditedProfileType(saved));
  yield* put(DeviceProfileDownloadActions.deviceProfileDownloadSuccess(saved));
  // An older answer may still be on its way, and would undo the save on the pages.
  yield* put(reloading(DeviceProfileDownloadActions.downloadDeviceProfile(shown)));
}

export function* watchUpdateProfileSaga() {
  yield* takeEvery(Actions.updateProfileSuccess.type, showSaved);
  yield* saving.watch();
}
