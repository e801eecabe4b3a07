import { type FetchStatus, reducerOf } from '@/core/reducer';
import { flipChannel } from '../notices/flipChannel';
import type { OrgUserRecord } from '../types';
import {
  addUserInUserList,
  deleteUserFromUserList,
  FetchUsersActions,
  UpdateSingleUsersActions,
  updateUserInUserList,
} from './actions';
import { getAToZSortedUserListByName as sorted, withAddedUsers, withUpdatedUsers } from './mergeUsers';
import { searchUsers } from './searchUsers';

export interface UsersListState {
  status: Exclude<FetchStatus, 'ERROR'>;
  /** As the service last told, by name. */
  users: readonly OrgUserRecord[];
  /** What the users screen shows: searched, one card open, edits that aren't sent yet. */
  filteredUsers?: readonly OrgUserRecord[];
}

const initialState: UsersListState = { status: 'INIT', users: [] };

/** A list that is read again under its screen keeps its search, and the card that somebody is editing. */
const shownAgain = ({ users: before, filteredUsers: shown }: UsersListState, users: readonly OrgUserRecord[]) => {
  if (!shown || before.length === 0) return users;
  const byId = new Map(shown.map(user => [user.id, user]));
  const known = new Set(before.map(({ id }) => id));
  return users
    .filter(({ id }) => byId.has(id) || !known.has(id))
    .map(user => (byId.get(user.id)?.isExpanded ? byId.get(user.id)! : user));
};

const withShownUser = (
  state: UsersListState,
  userId: string,
  change: (user: OrgUserRecord) => OrgUserRecord,
): UsersListState =>
  state.filteredUsers?.some(({ id }) => id === userId)
    ? { ...state, filteredUsers: state.filteredUsers.map(user => (user.id === userId ? change(user) : user)) }
    : state;

export const usersListReducers = reducerOf(initialState, on => {
  on(FetchUsersActions.getUsersList, state => ({ ...state, status: 'PROGRESS', users: [] }));
  on(FetchUsersActions.usersListSuccess, (state, { data }) => {
    const users = sorted(data);
    return { status: 'SUCCESS', users, filteredUsers: shownAgain(state, users) };
  });
  on(FetchUsersActions.usersListFailure, state => ({ ...state, status: 'INIT' }));
  on(FetchUsersActions.resetUserList, () => initialState);

  on(UpdateSingleUsersActions.onSearchChangeText, (state, { text }) => ({
    ...state,
    filteredUsers: searchUsers(state.users, text),
  }));
  on(UpdateSingleUsersActions.toggleExpandCollapse, (state, { index }) => ({
    ...state,
    filteredUsers: state.filteredUsers?.map((user, place) => {
      const isExpanded = place === index && !user.isExpanded;
      return isExpanded === Boolean(user.isExpanded) ? user : { ...user, isExpanded };
    }),
  }));
  on(UpdateSingleUsersActions.updateAlertBilling, (state, { userId, option, item }) =>
    withShownUser(state, userId, user => flipChannel(user, option, item)),
  );
  on(UpdateSingleUsersActions.updateUserRole, (state, { userId, roleId }) =>
    withShownUser(state, userId, user => ({ ...user, role_id: roleId })),
  );

  on(addUserInUserList, (state, { users }) =>
    state.filteredUsers
      ? {
          status: 'SUCCESS',
          users: sorted(withAddedUsers(state.users, users)),
          filteredUsers: withAddedUsers(state.filteredUsers, users),
        }
      : state,
  );
  on(updateUserInUserList, (state, { users }) => ({
    status: 'SUCCESS',
    users: sorted(withUpdatedUsers(state.users, users)),
    filteredUsers: sorted(withUpdatedUsers(state.filteredUsers ?? [], users)),
  }));
  on(deleteUserFromUserList, (state, { users }) => {
    const gone = new Set(users.map(({ id }) => id));
    const left = state.users.filter(({ id }) => !gone.has(id));
    return { status: 'SUCCESS', users: left, filteredUsers: left };
  });
});
