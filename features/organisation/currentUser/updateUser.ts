/*
 * Patches the own user record, then puts a toast, the success action with the answer, and a new
 * fetch of the record. A patch that throws skips all three, and `updateUserFailed` puts the
 * failure action and its toast.
 */
import { call, put } from 'typed-redux-saga';
import { httpPatch, toast } from '@/core/http';
import { UserSelfActions, UserUpdateActions } from './actions';
import type { UserUpdate } from './types';

const patchSelf = ({ slug, firstName, lastName, systemUnit }: UserUpdate) => {
  const body = { first_name: firstName, last_name: lastName, system_units: systemUnit };
  console.debug('Updating the own user record:', body);
  return httpPatch(`orgs/${slug}/users/self`, body);
};

export function* updateUser({ payload }: ReturnType<typeof UserUpdateActions.updateUser>) {
  const answer = yield* call(patchSelf, payload);
  yield* put(toast({ title: 'Success', message: 'User Updated Successfully!', kind: 'success' }));
  yield* put(UserUpdateActions.updateUserSuccess(answer));
  // The current user's record is held apart from the update's answer, so it has to be read again
  // to show the change.
  yield* put(UserSelfActions.fetchSelf(payload.slug));
}

export function* updateUserFailed(error: unknown) {
  yield* put(UserUpdateActions.updateUserFailure(error));
  return yield* put(toast({ title: 'Error', message: 'User could not be updated!', kind: 'error' }));
}
