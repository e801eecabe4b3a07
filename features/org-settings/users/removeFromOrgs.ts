import { put, takeEvery } from 'typed-redux-saga';
import { APIServices } from '@/core/api/services';
import { httpDelete } from '@/core/api/verbs';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { change } from '@/core/sagas/cloud';
import { InviteUserActions } from '../invitations/actions';
import { FetchUsersActions, RemoveUserFromSubOrgActions } from './actions';

const removal = change({
  asks: RemoveUserFromSubOrgActions.removeUserFromSubOrg,
  answers: RemoveUserFromSubOrgActions.removeUserFromSubOrgSuccess,
  fails: RemoveUserFromSubOrgActions.removeUserFromSubOrgFailure,
  // Names the service itself: a slug like "device_lab" in the query would send the call to another one.
  send: ({ payload: { slug, id, orgSlugs } }) =>
    httpDelete(`orgs/${slug}/users/${id}?slugs=${orgSlugs.join(',')}`, undefined, undefined, APIServices.HOST),
  spinner: () => RemoveUserFromSubOrgActions.removeUserFromSubOrg.type,
  // An invitation that follows tells its own end.
  done: ({ payload }) =>
    payload.isInviteUser
      ? undefined
      : `User successfully removed from the ${payload.orgSlugs.length > 1 ? 'orgs' : 'org'}.`,
  tells: reasonOf,
  shownBy: ({ payload }) => (payload.isInviteUser ? [] : [FetchUsersActions.getUsersList(payload.slug)]),
});

function* inviteElsewhere({
  removal: done,
}: ReturnType<typeof RemoveUserFromSubOrgActions.removeUserFromSubOrgSuccess>) {
  const { isInviteUser, userInvitePayload: invitee, isInvitedFromSuborg } = done;
  if (isInviteUser && invitee) yield* put(InviteUserActions.inviteUser({ invitee, isInvitedFromSuborg }));
}

export function* watchRemoveUserFromSubOrgSaga() {
  yield* removal.watch();
  yield* takeEvery(RemoveUserFromSubOrgActions.removeUserFromSubOrgSuccess.type, inviteElsewhere);
}
