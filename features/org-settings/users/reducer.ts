import { type FetchStatus, reducerOf } from '@/core/reducer';
import { UpdateAlertBillingActions } from '../notices/actions';
import type { OrgUserPatch, OrgUserRecord } from '../types';
import {
  addUserInUserList,
  ChangeUserRoleActions,
  deleteUserFromUserList,
  FetchUsersActions,
  UpdateSingleUsersActions,
  updateUserInUserList,
} from './actions';
import { flippedChannel, type UserEdits, withoutEdits } from './edits';
import { getAToZSortedUserListByName as sorted, withAddedUsers, withUpdatedUsers } from './mergeUsers';
import { shownUsers } from './shownUsers';

export interface UsersListState {
  status: Exclude<FetchStatus, 'ERROR'>;
  /** As the service last told, by name; empty while they are read. */
  users: readonly OrgUserRecord[];
  /** What the users screen shows: searched, one card open, edits that aren't sent yet. */
  filteredUsers?: readonly OrgUserRecord[];
  /** What is shown is made of these: the same users, which stay while they are read again. */
  known?: readonly OrgUserRecord[];
  search?: string;
  /** The one whose card is open. */
  openId?: string;
  edits?: UserEdits;
}

const initialState: UsersListState = { status: 'INIT', users: [] };

const shown = (state: UsersListState): UsersListState =>
  state.known ? { ...state, filteredUsers: shownUsers(state) } : state;

/** Until the list is read, told users must not pass for the whole list, which would never be read then. */
const withKnown = (state: UsersListState, change: (users: readonly OrgUserRecord[]) => readonly OrgUserRecord[]) => {
  if (!state.known) return state;
  const known = change(state.known);
  const isRead = state.status === 'SUCCESS' || state.users.length > 0;
  return shown({ ...state, known, users: isRead ? sorted(known) : state.users });
};

const withPatches = (state: UsersListState, patches: readonly OrgUserPatch[]) =>
  withKnown(state, users => sorted(withUpdatedUsers(users, patches, users)));

/** The service has taken an edit: it is no edit any more, and others may change the same again. */
const withSaved = (state: UsersListState, patch: OrgUserPatch) =>
  withPatches({ ...state, edits: withoutEdits(state.edits, patch) }, [patch]);

export const usersListReducers = reducerOf(initialState, on => {
  on(FetchUsersActions.getUsersList, state => ({ ...state, status: 'PROGRESS', users: [] }));
  on(FetchUsersActions.usersListSuccess, (state, { data }) => {
    const users = sorted(data);
    return shown({ ...state, status: 'SUCCESS', users, known: users });
  });
  on(FetchUsersActions.usersListFailure, state => ({ ...state, status: 'INIT' }));
  on(FetchUsersActions.resetUserList, () => initialState);

  on(UpdateSingleUsersActions.onSearchChangeText, (state, { text }) =>
    shown({ ...state, search: text, known: state.known && sorted(state.known) }),
  );
  on(UpdateSingleUsersActions.toggleExpandCollapse, (state, { index }) => {
    const id = state.filteredUsers?.[index]?.id;
    return shown({ ...state, openId: id === state.openId ? undefined : id });
  });
  on(UpdateSingleUsersActions.updateAlertBilling, (state, { userId, option, item }) => {
    const user = state.filteredUsers?.find(({ id }) => id === userId);
    return user ? shown({ ...state, edits: flippedChannel(state.edits, user, option, item) }) : state;
  });
  on(UpdateSingleUsersActions.updateUserRole, (state, { userId, roleId }) =>
    shown({ ...state, edits: { ...(state.edits?.id === userId && state.edits), id: userId, role_id: roleId } }),
  );

  on(ChangeUserRoleActions.changeUserRoleSuccess, (state, { data }) =>
    withSaved(state, { id: data.userId, role_id: data.roleId }),
  );
  on(UpdateAlertBillingActions.updateAlertBillingSuccess, (state, { saved }) => withSaved(state, saved));
  // A refused edit doesn't stand on the card as if it was saved.
  on(
    [ChangeUserRoleActions.changeUserRoleFailure, UpdateAlertBillingActions.updateAlertBillingFailure],
    (state, { userId }) => (state.edits?.id === userId ? shown({ ...state, edits: undefined }) : state),
  );

  // Whoever is new stands first until somebody searches.
  on(addUserInUserList, (state, { users }) =>
    withKnown(state, known => {
      const all = withAddedUsers(known, users);
      return state.search ? sorted(all) : all;
    }),
  );
  on(updateUserInUserList, (state, { users }) => withPatches(state, users));
  on(deleteUserFromUserList, (state, { users }) => {
    const gone = new Set(users.map(({ id }) => id));
    return withKnown(state, known => known.filter(({ id }) => !gone.has(id)));
  });
});
