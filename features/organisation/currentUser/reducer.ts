import { reducerOf } from '@/core/reducer';
import { UserUpdateActions } from './actions';
import { USER_UPDATE_STATUS } from './types';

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
