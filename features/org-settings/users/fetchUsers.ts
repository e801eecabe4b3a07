import { put } from 'typed-redux-saga';
import { listOf } from '@/core/api/shape';
import { causeOf, httpGet, toast } from '@/core/http';
import { putWithNews } from '@/core/sagas/putWithNews';
import type { OrgUserRecord } from '../types';
import { userShape } from '../userShape';
import { addUserInUserList, deleteUserFromUserList, FetchUsersActions, updateUserInUserList } from './actions';

/** Stands where an organisation's slug belongs while none is chosen. */
const noOrganisation = 'org';

const getUsers = (slug: string) =>
  httpGet<{ results?: unknown }>(`orgs/${slug}/users?page=1&page_size=1000&all_users=true`);

export function* fetchUsers({ payload: slug }: ReturnType<typeof FetchUsersActions.getUsersList>) {
  if (slug === noOrganisation) {
    yield* put(FetchUsersActions.resetUserList());
    return;
  }
  yield* putWithNews([addUserInUserList, updateUserInUserList, deleteUserFromUserList], async () => {
    const { results } = await getUsers(slug);
    return FetchUsersActions.usersListSuccess(listOf<OrgUserRecord>(results, userShape));
  });
}

export function* fetchUsersFailed(error: unknown) {
  yield* put(FetchUsersActions.usersListFailure());
  return yield* put(
    toast({ title: 'Error', message: 'Failed to fetch users list', kind: 'error', id: causeOf(error) }),
  );
}
