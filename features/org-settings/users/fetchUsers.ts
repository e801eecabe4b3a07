// The users of the current organisation. What messages tell of them while they are read is newer, and laid over them.
import { put, takeEvery } from 'typed-redux-saga';
import { resultsOf } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import { question } from '@/core/sagas/cloud';
import type { OrgUserRecord } from '../types';
import { userShape } from '../userShape';
import { addUserInUserList, deleteUserFromUserList, FetchUsersActions, updateUserInUserList } from './actions';

/** Stands where an organisation's slug belongs while none is chosen. */
const noOrganisation = 'org';

const users = question({
  asks: FetchUsersActions.getUsersList,
  answers: FetchUsersActions.usersListSuccess,
  fails: FetchUsersActions.usersListFailure,
  forgets: FetchUsersActions.resetUserList,
  news: [addUserInUserList, updateUserInUserList, deleteUserFromUserList],
  send: async ({ payload: slug }) =>
    slug === noOrganisation
      ? []
      : resultsOf<OrgUserRecord>(await httpGet(`orgs/${slug}/users?page=1&page_size=1000&all_users=true`), userShape),
  spinner: () => FetchUsersActions.getUsersList.type,
  tells: () => 'Failed to fetch users list',
});

function* forgetWithout({ payload: slug }: ReturnType<typeof FetchUsersActions.getUsersList>) {
  if (slug === noOrganisation) yield* put(FetchUsersActions.resetUserList());
}

export function* watchFetchUsers() {
  yield* users.watch();
  yield* takeEvery(FetchUsersActions.getUsersList.type, forgetWithout);
}
