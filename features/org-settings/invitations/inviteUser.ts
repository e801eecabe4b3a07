/*
 * Posts one invitation, then either starts the removal of the user from the organisations in
 * `subOrgs` or shows a toast. The user list is read again at the end, and `inviteUserFailed` tells
 * of a failure with a toast.
 */
import { call, put } from 'typed-redux-saga';
import { httpPost, toast } from '@/core/http';
import { readAgain } from '../readAgain';
import { FetchUsersActions, RemoveUserFromSubOrgActions } from '../users/actions';
import { InviteUserActions } from './actions';
import type { InvitePayload } from './types';

const postInvitation = ({ invitee, isInvitedFromSuborg }: InvitePayload) =>
  httpPost(`orgs/${invitee.slug}/users/invite${isInvitedFromSuborg ? '?called_from_suborg=True' : ''}`, {
    email: invitee.email,
    slugs: [...invitee.orgSlugs],
    role_id: invitee.userRole,
    first_name: invitee.firstName,
    last_name: invitee.lastName,
  });

export function* inviteUser({ payload }: ReturnType<typeof InviteUserActions.inviteUser>) {
  const { invitee, isInvitedFromSuborg, isRemoveSubOrgs, id, subOrgs } = payload;
  // If this throws, nothing below runs, so no removal is started for a user whose invitation
  // failed.
  yield* call(postInvitation, payload);
  // All three values are needed, otherwise the toast is shown. An empty `subOrgs` array is truthy
  // and still starts a removal.
  if (isRemoveSubOrgs && id && subOrgs) {
    const removal = { slug: invitee.slug, id, orgSlugs: subOrgs, isInvitedFromSuborg };
    yield* put(RemoveUserFromSubOrgActions.removeUserFromSubOrg(removal));
  } else {
    yield* put(toast({ title: 'Success', message: 'User invited successfully', kind: 'success' }));
  }
  yield* put(InviteUserActions.inviteUserSuccess());
  yield* readAgain(FetchUsersActions.getUsersList, invitee.slug);
}

export function* inviteUserFailed() {
  return yield* put(toast({ title: 'Error', message: 'Failed to invite User', kind: 'error' }));
}
