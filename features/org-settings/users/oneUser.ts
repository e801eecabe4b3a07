// What an administrator does to one user.
import { failureText } from '@/core/utils/serverMessage';
import { httpDelete, httpPost } from '@/core/api/verbs';
import { change } from '@/core/sagas/cloud';
import {
  BlockUserActions,
  ChangeUserRoleActions,
  FetchUsersActions,
  RemoveUserActions,
  ResendUserInviteActions,
} from './actions';

/** The message about the change may not reach this app, and a refusal may mean that somebody else was faster. */
const shownBy = ({ payload }: { payload: { slug: string } }) => [FetchUsersActions.getUsersList(payload.slug)];

export const blocking = change({
  asks: BlockUserActions.blockUser,
  answers: BlockUserActions.blockUserSuccess,
  fails: BlockUserActions.blockUserFailure,
  send: ({ payload: { slug, userId } }) => httpPost(`orgs/${slug}/users/${userId}/block`, ''),
  spinner: () => 'BLOCK_USER_PROCESS_ID',
  done: () => 'User blocked successfully!',
  tells: error => failureText(error, 'blocking the user'),
  shownBy,
});

export const unblocking = change({
  asks: BlockUserActions.unblockUser,
  answers: BlockUserActions.unblockUserSuccess,
  fails: BlockUserActions.unblockUserFailure,
  send: ({ payload: { slug, userId } }) => httpPost(`orgs/${slug}/users/${userId}/unblock`, ''),
  spinner: () => 'UNBLOCK_USER_PROCESS_ID',
  done: () => 'User unblocked successfully!',
  tells: error => failureText(error, 'un-blocking the user'),
  shownBy,
});

export const roleChange = change({
  asks: ChangeUserRoleActions.changeUserRole,
  answers: ChangeUserRoleActions.changeUserRoleSuccess,
  fails: ChangeUserRoleActions.changeUserRoleFailure,
  send: async ({ payload: { slug, userId, roleId } }) => {
    await httpPost(`orgs/${slug}/users/${userId}/change_role`, { role_id: roleId });
    return { userId, roleId };
  },
  spinner: () => 'ROLES_UPDATE_PROCESS_ID',
  done: () => 'User role changed successfully!',
  tells: error => failureText(error, 'changing the user role'),
  shownBy,
});

export const removal = change({
  asks: RemoveUserActions.removeUser,
  answers: RemoveUserActions.removeUserSuccess,
  fails: RemoveUserActions.removeUserFailure,
  send: ({ payload: { slug, id } }) => httpDelete(`orgs/${slug}/users/${id}`),
  spinner: () => 'REMOVE_USER_PROCESS_ID',
  done: () => 'User Removed Successfully!',
  tells: error => failureText(error, 'deleting the user'),
  shownBy,
});

export const secondInvitation = change({
  asks: ResendUserInviteActions.resendUserInvite,
  answers: ResendUserInviteActions.resendUserInviteSuccess,
  fails: ResendUserInviteActions.resendUserInviteFailure,
  send: ({ payload: { slug, reqBody } }) => httpPost(`orgs/${slug}/users/invite/resend`, reqBody),
  spinner: () => 'RESEND_INVITE_PROCESS_ID',
  done: () => 'User Invite sent Successfully!',
  tells: error => failureText(error, 'inviting the user'),
});
