import { reducerOf } from '@/core/reducer';
import { allODREnabledProfileDetailsActions as Actions } from './actions';

export enum AllODREnabledProfileStatus {
  INIT,
  FETCHING_DETAILS,
  READY,
  ERROR,
}

export interface AllODREnabledProfileState {
  status: AllODREnabledProfileStatus;
  /** In the form that a sensor is sent; an empty list until there is one. */
  allODREnabledProfileDetails: object | null;
}

const initial: AllODREnabledProfileState = {
  status: AllODREnabledProfileStatus.INIT,
  allODREnabledProfileDetails: [],
};

export const allODREnabledProfileReducer = reducerOf(initial, on => {
  on(Actions.allODREnabledProfileDetailsProgress, state => ({
    ...state,
    status: AllODREnabledProfileStatus.FETCHING_DETAILS,
  }));
  on(Actions.allODREnabledProfileDetailsSuccess, (_, { payload }) => ({
    status: AllODREnabledProfileStatus.READY,
    allODREnabledProfileDetails: payload,
  }));
  on(Actions.allODREnabledProfileDetailsFailure, state => ({ ...state, status: AllODREnabledProfileStatus.ERROR }));
  on(Actions.resetState, () => initial);
});
