// A profile with its times in the phone's zone.
import type { DeviceProfileRecord } from '@/core/records/profile';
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

export const PROFILE_DETAILS_ACTION_TYPES = {
  FETCH_PROFILE_DETAILS: ProfileDetailsActions.fetchProfileDetails.type,
  FETCH_PROFILE_DETAILS_SUCCESS: ProfileDetailsActions.fetchProfileDetailsSuccess.type,
  FETCH_PROFILE_DETAILS_FAILURE: ProfileDetailsActions.fetchProfileDetailsFailure.type,
  RESET_PROFILE_DETAILS: ProfileDetailsActions.resetProfileDetails.type,
} as const;
