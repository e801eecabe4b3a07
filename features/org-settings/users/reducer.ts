import { type FetchStatus, reducerOf } from '@/core/reducer';
import { UpdateAlertBillingActions } from '../notices/actions';
import { flipChannel } from '../notices/flipChannel';
import type { OrgUserRecord } from '../types';
import {
  addUserInUserList,
  ChangeUserRoleActions,
  deleteUserFromUserList,
  FetchUsersActions,
  UpdateSingleUsersActions,
  updateUserInUserList,
} from './actions';
import { getAToZSortedUserListByName as sorted, withAddedUsers, withEdits, withUpdatedUsers } from './mergeUsers';
import { searchUsers } from './searchUsers';

export interface UsersListState {
  status: Exclude<FetchStatus, 'ERROR'>;
  /** As the service last told, by name. */
  users: readonly OrgUserRecord[];
  /** What the users screen shows: searched, one card open, edits that aren't sent yet. */
  filteredUsers?: readonly OrgUserRecord[];
}

const initialState: UsersListState = { status: 'INIT', users: [] };

/** A list that is read again under its screen keeps its search, and what is being edited on the open card. */
const shownAgain = ({ users: before, filteredUsers: shown }: UsersListState, users: readonly OrgUserRecord[]) => {
  if (!shown || before.length === 0) return users;
  const byId = new Map(shown.map(user => [user.id, user]));
  const knownById = new Map(before.map(user => [user.id, user]));
  return users
    .filter(({ id }) => byId.has(id) || !knownById.has(id))
    .map(user => {
      const edited = byId.get(user.id);
      return edited?.isExpanded ? withEdits(user, edited, knownById.get(user.id)) : user;
    });
};

const withShownUser = (
  state: UsersListState,
  userId: string,
  change: (user: OrgUserRecord) => OrgUserRecord,
): UsersListState =>
  state.filteredUsers?.some(({ id }) => id === userId)
    ? { ...state, filteredUsers: state.filteredUsers.map(user => (user.id === userId ? change(user) : user)) }
    : state;

type Change = (users: readonly OrgUserRecord[]) => readonly OrgUserRecord[];

const isKnown = ({ status, users }: UsersListState) => status === 'SUCCESS' || users.length > 0;

/**
 * Until the list is known, a message changes only what is shown. Else the told users would pass for the whole list, which
 * would never be read.
 */
const withMessage = (state: UsersListState, changeShown: Change, changeKnown = changeShown): UsersListState =>
  state.filteredUsers
    ? {
        ...state,
        users: isKnown(state) ? changeKnown(state.users) : state.users,
        filteredUsers: changeShown(state.filteredUsers),
      }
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
  // A refused edit doesn't stand on the card as if it was saved.
  on(
    [ChangeUserRoleActions.changeUserRoleFailure, UpdateAlertBillingActions.updateAlertBillingFailure],
    (state, { userId }) =>
      withShownUser(state, userId, ({ isExpanded, ...user }) => ({
        ...(state.users.find(({ id }) => id === userId) ?? user),
        isExpanded,
      })),
  );

  on(addUserInUserList, (state, { users }) =>
    withMessage(
      state,
      shown => withAddedUsers(shown, users),
      known => sorted(withAddedUsers(known, users)),
    ),
  );
  on(updateUserInUserList, (state, { users }) =>
    withMessage(state, list => sorted(withUpdatedUsers(list, users, state.users))),
  );
  on(deleteUserFromUserList, (state, { users }) => {
    const gone = new Set(users.map(({ id }) => id));
    const left = withMessage(state, list => list.filter(({ id }) => !gone.has(id)));
    return isKnown(state) ? { ...left, filteredUsers: left.users } : left;
  });
});
