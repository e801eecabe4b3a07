import { httpDelete, httpPost } from '@/core/http';
import { userOperation } from '../userOperation';
import {
  BlockUserActions,
  ChangeUserRoleActions,
  RemoveUserActions,
  ResendUserInviteActions,
  type OneUserRequest,
  type ResendInviteRequest,
} from './actions';

export const blockUserSaga = userOperation({
  progressId: 'BLOCK_USER_PROCESS_ID',
  send: ({ slug, userId }: OneUserRequest) => httpPost(`orgs/${slug}/users/${userId}/block`, ''),
  done: 'User blocked successfully!',
  activity: 'blocking the user',
  success: BlockUserActions.blockUserSuccess,
  failure: BlockUserActions.blockUserFailure,
});

export const unblockUserSaga = userOperation({
  progressId: 'UNBLOCK_USER_PROCESS_ID',
  send: ({ slug, userId }: OneUserRequest) => httpPost(`orgs/${slug}/users/${userId}/unblock`, ''),
  done: 'User unblocked successfully!',
  activity: 'un-blocking the user',
  success: BlockUserActions.unblockUserSuccess,
  failure: BlockUserActions.unblockUserFailure,
});

export const changeRoleSaga = userOperation({
  progressId: 'ROLES_UPDATE_PROCESS_ID',
  send: ({ slug, userId, roleId }: OneUserRequest & { roleId: string }) =>
    httpPost(`orgs/${slug}/users/${userId}/change_role`, { role_id: roleId }),
  done: 'User role changed successfully!',
  activity: 'changing the user role',
  success: (_, { userId, roleId }) => ChangeUserRoleActions.changeUserRoleSuccess({ userId, roleId }),
  failure: ChangeUserRoleActions.changeUserRoleFailure,
});

export const removeUserSaga = userOperation({
  progressId: 'REMOVE_USER_PROCESS_ID',
  send: ({ slug, id }: { slug: string; id: string }) => httpDelete(`orgs/${slug}/users/${id}`),
  done: 'User Removed Successfully!',
  activity: 'deleting the user',
  success: () => RemoveUserActions.removeUserSuccess(),
  failure: RemoveUserActions.removeUserFailure,
});

export const resendUserInvite = userOperation({
  progressId: 'RESEND_INVITE_PROCESS_ID',
  send: ({ slug, reqBody }: ResendInviteRequest) => httpPost(`orgs/${slug}/users/invite/resend`, reqBody),
  done: 'User Invite sent Successfully!',
  activity: 'inviting the user',
  success: ResendUserInviteActions.resendUserInviteSuccess,
  failure: ResendUserInviteActions.resendUserInviteFailure,
});
