import { call, put } from 'typed-redux-saga';
import { APIServices, httpDelete, toast } from '@/core/http';
import { InviteUserActions } from '../invitations/actions';
import { readAgain } from '../readAgain';
import { FetchUsersActions, RemoveUserFromSubOrgActions, type RemovalFromOrgs } from './actions';

// Names the service itself: a slug like "device_lab" in the query would send the call to another one.
const deleteFromOrgs = ({ slug, id, orgSlugs }: RemovalFromOrgs) =>
  httpDelete(`orgs/${slug}/users/${id}?slugs=${orgSlugs.join(',')}`, undefined, undefined, APIServices.HOST);

export function* removeFromOrgs({ payload }: ReturnType<typeof RemoveUserFromSubOrgActions.removeUserFromSubOrg>) {
  const { slug, orgSlugs, isInviteUser, userInvitePayload: invitee, isInvitedFromSuborg } = payload;
  yield* call(deleteFromOrgs, payload);
  if (isInviteUser && invitee) {
    yield* put(InviteUserActions.inviteUser({ invitee, isInvitedFromSuborg }));
  } else {
    const left = orgSlugs.length > 1 ? 'orgs' : 'org';
    yield* put(toast({ title: 'Success', message: `User successfully removed from the ${left}.`, kind: 'success' }));
    yield* readAgain(FetchUsersActions.getUsersList, slug);
  }
  yield* put(RemoveUserFromSubOrgActions.removeUserFromSubOrgSuccess());
}

export function* removeFromOrgsFailed() {
  yield* put(RemoveUserFromSubOrgActions.removeUserFromSubOrgFailure());
}
