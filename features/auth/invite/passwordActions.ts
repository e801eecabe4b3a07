// What the password form dispatches: of the invitation's actions those that set a password.
import { ACCEPT_INVITE_ACTIONS, acceptInviteActions } from './actions';

/**
 * Holds the same strings as ACCEPT_INVITE_ACTIONS, so code that compares against either constant
 * reacts to the same actions.
 */
export const RESET_PASSWORD_ACTION = {
  RESET_PASSWORD_PROGRESS: ACCEPT_INVITE_ACTIONS.RESET_PASSWORD_PROGRESS,
  RESET_PASSWORD_SUCCESS: ACCEPT_INVITE_ACTIONS.RESET_PASSWORD_SUCCESS,
  RESET_PASSWORD_AND_ACCEPT_INVITE_SUCCESS: ACCEPT_INVITE_ACTIONS.RESET_PASSWORD_AND_ACCEPT_INVITE_SUCCESS,
  RESET_PASSWORD_FAILURE: ACCEPT_INVITE_ACTIONS.RESET_PASSWORD_FAILURE,
  ACCEPT_INVITE: ACCEPT_INVITE_ACTIONS.ACCEPT_INVITE,
  ACCEPT_INVITE_SUCCESS: ACCEPT_INVITE_ACTIONS.ACCEPT_INVITE_SUCCESS,
  ACCEPT_INVITE_FAILURE: ACCEPT_INVITE_ACTIONS.ACCEPT_INVITE_FAILURE,
  RESET_ACCEPT_INVITE: ACCEPT_INVITE_ACTIONS.RESET_ACCEPT_INVITE,
} as const;

/**
 * These are the same creators, not copies. Note that resetPassword stands for
 * resetPasswordAndAccept: dispatching it also accepts the invitation once the password is set, and
 * its payload holds the new password in clear.
 */
export const resetPasswordActions = {
  resetPassword: acceptInviteActions.resetPasswordAndAccept,
  resetPasswordSuccess: acceptInviteActions.resetPasswordSuccess,
  resetPasswordFailure: acceptInviteActions.resetPasswordFailure,
  acceptInvite: acceptInviteActions.acceptInvite,
  acceptInviteSuccess: acceptInviteActions.acceptInviteSuccess,
  acceptInviteFailure: acceptInviteActions.acceptInviteFailure,
  resetAcceptInvite: acceptInviteActions.resetAcceptInvite,
};
