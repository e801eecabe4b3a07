/*
 * Defines the actions for reading the signed-in user's record in one organisation and for changing
 * it. A read carries `slug` directly, whereas an update carries it inside `payload`, next to the
 * new values. The constants below take their strings from the creators, so watchers and reducers
 * that use either form agree.
 */
import { action } from '@/core/sagas/operation';
import type { UserSelfRecord, UserUpdate } from './types';

export const UserSelfActions = {
  fetchSelf: action('FEATURES/USERSETTINGS/FETCH_USER_SELF_PROGRESS', (slug: string) => ({ slug })),
  fetchSelfSuccess: action('FEATURES/USERSETTINGS/FETCH_USER_SELF_SUCCESS', (self: UserSelfRecord) => ({ self })),
  fetchSelfFailure: action('FEATURES/USERSETTINGS/FETCH_USER_SELF_FAILURE', (error: string) => ({ error })),
  fetchSelfReset: action('FEATURES/USERSETTINGS/FETCH_USER_SELF_RESET'),
};

export const UserUpdateActions = {
  updateUser: action('FEATURES/USERSETTINGS/UPDATE_USER', (payload: UserUpdate) => ({ payload })),
  updateUserSuccess: action('FEATURES/USERSETTINGS/UPDATE_USER_SUCCESS', (data: unknown) => ({ data })),
  updateUserFailure: action('FEATURES/USERSETTINGS/UPDATE_USER_FAILURE', (error: unknown) => ({ error })),
  updateUsersReset: action('FEATURES/USERSETTINGS/RESET_USER_DETAILS'),
};

/**
 * This is the type that starts a fetch; there is no separate action for progress.
 */
export const FETCH_USER_SELF_PROGRESS = UserSelfActions.fetchSelf.type;
export const FETCH_USER_SELF_SUCCESS = UserSelfActions.fetchSelfSuccess.type;
export const FETCH_USER_SELF_FAILURE = UserSelfActions.fetchSelfFailure.type;
export const FETCH_USER_SELF_RESET = UserSelfActions.fetchSelfReset.type;
export const UPDATE_USER = UserUpdateActions.updateUser.type;
export const UPDATE_USER_SUCCESS = UserUpdateActions.updateUserSuccess.type;
export const UPDATE_USER_FAILURE = UserUpdateActions.updateUserFailure.type;
/**
 * The names differ here: this constant belongs to `updateUsersReset`, which puts the update's
 * state back to its start.
 */
export const RESET_USER_DETAILS = UserUpdateActions.updateUsersReset.type;
