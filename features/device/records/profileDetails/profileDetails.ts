// A profile with its times in the phone's zone.
import { recordOf } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import type { DeviceProfileRecord } from '@/core/records/profile';
import { profileShape } from '@/core/records/shapes';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';

const area = 'FEATURES/DEVICE/DEVICE_DETAILS/SETTINGS/GENERAL_SETTINGS';

export const ProfileDetailsActions = {
  fetchProfileDetails: action(`${area}/FETCH_PROFILE_DETAILS`, (payload: { slug: string; uuid: string }) => ({
    payload,
  })),
  fetchProfileDetailsSuccess: action(`${area}/FETCH_PROFILE_DETAILS_SUCCESS`, (payload: DeviceProfileRecord) => ({
    payload,
  })),
  fetchProfileDetailsFailure: action(`${area}/FETCH_PROFILE_DETAILS_FAILURE`),
  resetProfileDetails: action(`${area}/RESET_PROFILE_DETAILS`, () => ({ payload: false })),
};
const Actions = ProfileDetailsActions;

export const PROFILE_DETAILS_ACTION_TYPES = {
  FETCH_PROFILE_DETAILS: Actions.fetchProfileDetails.type,
  FETCH_PROFILE_DETAILS_SUCCESS: Actions.fetchProfileDetailsSuccess.type,
  FETCH_PROFILE_DETAILS_FAILURE: Actions.fetchProfileDetailsFailure.type,
  RESET_PROFILE_DETAILS: Actions.resetProfileDetails.type,
} as const;

const details = question({
  asks: Actions.fetchProfileDetails,
  answers: Actions.fetchProfileDetailsSuccess,
  fails: Actions.fetchProfileDetailsFailure,
  forgets: Actions.resetProfileDetails,
  send: async ({ payload: { slug, uuid } }) => {
    const { timeZone } = new Intl.DateTimeFormat().resolvedOptions();
    const path = `orgs/${slug}/device_profiles/${uuid}?timezone=${encodeURIComponent(timeZone)}`;
    return recordOf<DeviceProfileRecord>(await httpGet(path), profileShape);
  },
  spinner: () => 'PROFILE_DETAILS',
});

export enum PROFILE_DETAILS_STATUS {
  INIT,
  FETCHING_PROFILE_DETAILS,
  READY,
  ERROR,
}

interface ProfileDetailsState {
  status: PROFILE_DETAILS_STATUS;
  ProfileDetailsData?: DeviceProfileRecord;
}

export const watchProfileDetailsSagas = details.watch;
export const profileDetailsReducer = details.slice<ProfileDetailsState>(
  { status: PROFILE_DETAILS_STATUS.INIT },
  ({ payload }) => ({ ProfileDetailsData: payload }),
  // The last profile stays until the next one has come.
  on => on(Actions.resetProfileDetails, state => ({ ...state, status: PROFILE_DETAILS_STATUS.INIT })),
);
