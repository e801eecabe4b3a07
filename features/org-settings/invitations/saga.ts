/*
 * Sends invitations and, where the payload asks for it, has the invited user removed from other
 * organisations. `change` is given the request, its result actions, the texts to show and the list
 * that the change affects. `removeElsewhere` listens for the success action, so a failed
 * invitation starts no removal, and it takes its data from `invited`.
 */
import { put, takeEvery } from 'typed-redux-saga';
import { httpPost } from '@/core/api/verbs';
import { change } from '@/core/sagas/cloud';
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

const invitation = change({
  asks: InviteUserActions.inviteUser,
  answers: InviteUserActions.inviteUserSuccess,
  fails: InviteUserActions.inviteUserFailure,
  send: ({ payload }) => postInvitation(payload),
  spinner: () => InviteUserActions.inviteUser.type,
  // A removal that follows tells its own end.
  done: ({ payload }) => (payload.isRemoveSubOrgs ? undefined : 'User invited successfully'),
  tells: () => 'Failed to invite User',
  shownBy: ({ payload }) => [FetchUsersActions.getUsersList(payload.invitee.slug)],
});

function* removeElsewhere({ invited }: ReturnType<typeof InviteUserActions.inviteUserSuccess>) {
  const { invitee, isInvitedFromSuborg, isRemoveSubOrgs, id, subOrgs } = invited;
  // The flag alone isn't enough: without an ID or a list nothing is removed. An empty `subOrgs`
  // array passes this check, as only a missing one is falsy.
  if (!isRemoveSubOrgs || !id || !subOrgs) return;
  const removal = { slug: invitee.slug, id, orgSlugs: subOrgs, isInvitedFromSuborg };
  yield* put(RemoveUserFromSubOrgActions.removeUserFromSubOrg(removal));
}

export function* watchInviteUser() {
  yield* invitation.watch();
  // `takeEvery` and not `takeLatest`, so two invitations that succeed close together each get
  // their own removal.
  yield* takeEvery(InviteUserActions.inviteUserSuccess.type, removeElsewhere);
}
