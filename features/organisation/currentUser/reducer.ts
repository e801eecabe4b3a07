import { type FetchStatus, reducerOf } from '@/core/reducer';
import { UserSelfActions, UserUpdateActions } from './actions';
import { USER_UPDATE_STATUS, type UserSelfRecord } from './types';

interface UserSelfState {
  status: FetchStatus;
  self: UserSelfRecord;
}

const initial: UserSelfState = { status: 'INIT', self: {} };

export const userSelf = reducerOf(initial, on => {
  on(UserSelfActions.fetchSelf, () => ({ status: 'PROGRESS', self: {} }));
  on(UserSelfActions.fetchSelfSuccess, (_, { self }) => ({ status: 'SUCCESS', self }));
  on(UserSelfActions.fetchSelfFailure, state => ({ ...state, status: 'ERROR' }));
  on(UserSelfActions.fetchSelfReset, () => initial);
});

interface UserUpdateState {
  status: USER_UPDATE_STATUS;
  userDetails?: unknown;
}

const nothingUpdated: UserUpdateState = { status: USER_UPDATE_STATUS.INIT };

/** For a screen in which users edit their own record. There is none yet, so the store doesn't mount this. */
export const userUpdateReducer = reducerOf(nothingUpdated, on => {
  on(UserUpdateActions.updateUser, state => ({ ...state, status: USER_UPDATE_STATUS.UPDATING_USER }));
  on(UserUpdateActions.updateUserSuccess, (_, { data }) => ({ status: USER_UPDATE_STATUS.READY, userDetails: data }));
  on(UserUpdateActions.updateUserFailure, state => ({ ...state, status: USER_UPDATE_STATUS.ERROR }));
  on(UserUpdateActions.updateUsersReset, () => nothingUpdated);
});
