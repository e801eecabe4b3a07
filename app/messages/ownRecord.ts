// What the cloud tells of the signed-in user himself: another role brings other rights at once, and whoever is taken out of
// the organisation finds it gone from his list.
import { put, takeEvery } from 'typed-redux-saga';
import { reloading } from '@/core/reducer';
import { selectState } from '@/core/store';
import { isEmailEqual } from '@/core/utils/emails';
import { deleteUserFromUserList, selectUsers, updateUserInUserList } from '@/features/org-settings/public';
import { OrgListActions, selectSelectedOrg, selectUserSelf, UserSelfActions } from '@/features/organisation/public';

/** The user's own entries among some users; messages may leave out the address that tells whose they are. */
function* ownAmong(users: readonly { id: string; email?: string }[]) {
  const { email } = (yield* selectState(selectUserSelf)).self;
  return users.filter(user => isEmailEqual(user.email, email));
}

/** Whoever may not see the users has no list of them: then each message may mean him. */
function* readRights({ users: told }: ReturnType<typeof updateUserInUserList>) {
  const own = yield* ownAmong(yield* selectState(selectUsers));
  const current = yield* selectState(selectSelectedOrg);
  const isMeant = own.length === 0 || told.some(({ id }) => own.some(user => user.id === id));
  if (!current || !isMeant) return;
  yield* put(reloading(UserSelfActions.fetchSelf(current.slug)));
  // He may have been blocked, or have come to other places.
  yield* put(reloading(OrgListActions.fetchOrgList()));
}

/** The list has lost the deleted ones already: whoever is missing from it may be one of them. */
function* readOrganisations({ users: told }: ReturnType<typeof deleteUserFromUserList>) {
  const isMissing = (yield* ownAmong(yield* selectState(selectUsers))).length === 0;
  if (isMissing || (yield* ownAmong(told)).length > 0) yield* put(reloading(OrgListActions.fetchOrgList()));
}

export function* watchOwnRecord() {
  yield* takeEvery(updateUserInUserList.type, readRights);
  yield* takeEvery(deleteUserFromUserList.type, readOrganisations);
}
