/*
 * Builds the watcher and the state for reading the own user record, and the watcher for changing
 * it. An answer passes through `recordOf` with `selfShape` before it becomes the success action,
 * from which the slice takes `self`. A successful update leads back to the read, for the same
 * organisation.
 */
import { list, record, recordOf, text } from '@/core/api/shape';
import { httpGet, httpPatch } from '@/core/api/verbs';
import { change, question } from '@/core/sagas/cloud';
import { startPolicy, startTries } from '../startPolicy';
import { UserSelfActions, UserUpdateActions } from './actions';
import type { UserSelfRecord } from './types';

const selfShape = {
  first_name: text,
  last_name: text,
  email: text,
  role: record({ name: text }),
  role_actions: list(record({ name: text })),
};

const self = question({
  asks: UserSelfActions.fetchSelf,
  answers: UserSelfActions.fetchSelfSuccess,
  fails: UserSelfActions.fetchSelfFailure,
  forgets: UserSelfActions.fetchSelfReset,
  // `isQuiet` is handed on to `startPolicy`, so the policy of the request can depend on how the
  // read was started.
  send: async ({ slug }, isQuiet) =>
    recordOf<UserSelfRecord>(await httpGet(`orgs/${slug}/users/self`, null, startPolicy(isQuiet)), selfShape),
  tries: startTries,
  // The same text stands for whatever went wrong, and it ends up both in the notification and in
  // the failure action.
  tells: () => 'Failed to fetch User self',
});

export const watchUserSelfSaga = self.watch;
/** While another record is on its way, nobody works with the rights of the last one. */
export const userSelf = self.slice(
  { self: {} as UserSelfRecord },
  answer => ({ self: answer.self }),
  on => on(UserSelfActions.fetchSelf, () => ({ status: 'PROGRESS', self: {} })),
);

const update = change({
  asks: UserUpdateActions.updateUser,
  answers: UserUpdateActions.updateUserSuccess,
  fails: UserUpdateActions.updateUserFailure,
  send: ({ payload: { slug, firstName, lastName, systemUnit } }) =>
    httpPatch(`orgs/${slug}/users/self`, { first_name: firstName, last_name: lastName, system_units: systemUnit }),
  spinner: () => 'UPDATE_USER',
  done: () => 'User Updated Successfully!',
  tells: () => 'User could not be updated!',
  // The slug comes from the request, because the update's answer is untyped and isn't relied on to
  // name the organisation.
  shownBy: ({ payload }) => [UserSelfActions.fetchSelf(payload.slug)],
});

export const watchUserUpdateSaga = update.watch;
