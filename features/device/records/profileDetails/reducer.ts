import type { DeviceProfileRecord } from '@/core/records/profile';
import { reducerOf } from '@/core/reducer';
import { ProfileDetailsActions as Actions } from './actions';

export enum PROFILE_DETAILS_STATUS {
  INIT,
  FETCHING_PROFILE_DETAILS,
  READY,
  ERROR,
}

export interface ProfileDetailsState {
  status: PROFILE_DETAILS_STATUS;
  ProfileDetailsData?: DeviceProfileRecord;
}

const initial: ProfileDetailsState = { status: PROFILE_DETAILS_STATUS.INIT };

export const profileDetailsReducer = reducerOf(initial, on => {
  on(Actions.fetchProfileDetails, state => ({ ...state, status: PROFILE_DETAILS_STATUS.FETCHING_PROFILE_DETAILS }));
  on(Actions.fetchProfileDetailsSuccess, (_, { payload }) => ({
    status: PROFILE_DETAILS_STATUS.READY,
    ProfileDetailsData: payload,
  }));
  on(Actions.fetchProfileDetailsFailure, state => ({ ...state, status: PROFILE_DETAILS_STATUS.ERROR }));
  // Keeps the last profile, because other code may still read it.
  on(Actions.resetProfileDetails, state => ({ ...state, status: PROFILE_DETAILS_STATUS.INIT }));
});
