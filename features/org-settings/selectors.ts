import type { RootState } from '@/core/store';

const settings = (state: RootState) => state.features.orgSettings;

/** Every user of the current organisation, by name. */
export const selectUsers = (state: RootState) => settings(state).users.usersList.users;
/** What the users screen shows; missing until a list has arrived. */
export const selectShownUsers = (state: RootState) => settings(state).users.usersList.filteredUsers;
/**
 * The list is requested as soon as an organisation is chosen. If the status is "INIT" after that, the request has
 * failed.
 */
export const selectAreUsersUnread = (state: RootState) => settings(state).users.usersList.status === 'INIT';
/** As the service last told of the user. */
export const selectKnownUser = (state: RootState, userId: string | undefined) =>
  settings(state).users.usersList.known?.find(({ id }) => id === userId);
/** False once somebody has taken the user out of the organisation. */
export const isUserThere = (userId: string) => (state: RootState) =>
  settings(state).users.usersList.known?.some(({ id }) => id === userId) !== false;
export const selectAreUsersRead = (state: RootState) => settings(state).users.usersList.status === 'SUCCESS';
export const selectRolesList = (state: RootState) => settings(state).users.rolesList;
export const selectRoles = (state: RootState) => settings(state).users.rolesList.roles;
export const selectInviteStatus = (state: RootState) => settings(state).users.inviteUser.status;
export const selectUserGroups = (state: RootState) => settings(state).users.userGroupList;
export const selectOrgDetails = (state: RootState) => settings(state).org;
export const selectOrphanGroups = (state: RootState) => settings(state).orphanGroupList;
