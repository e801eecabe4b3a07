// Accepting an invitation, and the password that an invited user must set first.
import { action } from '@/core/sagas/operation';
import type { LoginSession } from '../login/types';
import type { ACCEPT_INVITE_STATUS, FederatedInvitation, Invitation, PasswordAndInvitation } from './types';

/**
 * Five of these are requests that the saga listens for: resetPasswordAndAccept, validatePassword,
 * acceptInvite, markAcceptInviteInProgress and acceptInprogressInvites. The others report outcomes
 * or reset the state. A key and its type string may differ: resetPasswordAndAccept has the type
 * that ends in RESET_PASSWORD_PROGRESS. The arguments of markAcceptInviteInProgress go by position
 * and several are plain strings, so the compiler does not notice when email and slug are swapped.
 */
export const acceptInviteActions = {
  /** Carries the new password in clear: never log this action. */
  resetPasswordAndAccept: action('FEATURES/AUTH/LOGIN/RESET_PASSWORD_PROGRESS', (payload: PasswordAndInvitation) => ({
    payload,
  })),
  resetPasswordSuccess: action('FEATURES/AUTH/LOGIN/RESET_PASSWORD_SUCCESS', (payload: LoginSession) => ({ payload })),
  resetPasswordAndAcceptSuccess: action(
    'FEATURES/AUTH/LOGIN/RESET_PASSWORD_AND_ACCEPT_INVITE_SUCCESS',
    (payload: LoginSession) => ({ payload }),
  ),
  resetPasswordFailure: action('FEATURES/AUTH/LOGIN/RESET_PASSWORD_FAILURE', (payload?: string) => ({ payload })),
  /** The passcode is the invitation's password: never log this action. */
  validatePassword: action('FEATURES/AUTH/LOGIN/VALIDATE_PASSWORD', (payload: string) => ({ payload })),
  validatePasswordSuccess: action('FEATURES/AUTH/LOGIN/VALIDATE_PASSWORD/SUCCESS', (payload: ACCEPT_INVITE_STATUS) => ({
    payload,
  })),
  validatePasswordFailure: action('FEATURES/AUTH/LOGIN/VALIDATE_PASSWORD/FAILURE', (payload: ACCEPT_INVITE_STATUS) => ({
    payload,
  })),
  acceptInvite: action('FEATURES/AUTH/LOGIN/ACCEPT_INVITE', (payload: Invitation) => ({ payload })),
  acceptInviteSuccess: action('FEATURES/AUTH/LOGIN/ACCEPT_INVITE_SUCCESS', (payload?: LoginSession) => ({ payload })),
  acceptInviteFailure: action('FEATURES/AUTH/LOGIN/ACCEPT_INVITE_FAILURE', (payload: ACCEPT_INVITE_STATUS) => ({
    payload,
  })),
  resetAcceptInvite: action('FEATURES/AUTH/LOGIN/RESET_ACCEPT_INVITE'),
  markAcceptInviteInProgress: action(
    'FEATURES/AUTH/LOGIN/ACCEPT_INVITE/IN_PROGRESS',
    (
      email: string,
      slug: string,
      subOrgSlugs: string[] | undefined,
      role: string | undefined,
      provider: string,
    ): { payload: FederatedInvitation } => ({
      payload: { email, slug, subOrgSlugs, role, provider },
    }),
  ),
  acceptInprogressInvites: action('FEATURES/AUTH/LOGIN/ACCEPT_IN_PROGRESS_INVITES'),
};

/**
 * The type strings are read from the creators, so renaming a type above changes it here as well.
 * The list itself is kept by hand: a new creator needs its own line.
 */
export const ACCEPT_INVITE_ACTIONS = {
  RESET_PASSWORD_PROGRESS: acceptInviteActions.resetPasswordAndAccept.type,
  RESET_PASSWORD_SUCCESS: acceptInviteActions.resetPasswordSuccess.type,
  RESET_PASSWORD_AND_ACCEPT_INVITE_SUCCESS: acceptInviteActions.resetPasswordAndAcceptSuccess.type,
  RESET_PASSWORD_FAILURE: acceptInviteActions.resetPasswordFailure.type,
  VALIDATE_PASSWORD: acceptInviteActions.validatePassword.type,
  VALIDATE_PASSWORD_SUCCESS: acceptInviteActions.validatePasswordSuccess.type,
  VALIDATE_PASSWORD_FAILURE: acceptInviteActions.validatePasswordFailure.type,
  ACCEPT_INVITE: acceptInviteActions.acceptInvite.type,
  ACCEPT_INVITE_SUCCESS: acceptInviteActions.acceptInviteSuccess.type,
  ACCEPT_INVITE_FAILURE: acceptInviteActions.acceptInviteFailure.type,
  RESET_ACCEPT_INVITE: acceptInviteActions.resetAcceptInvite.type,
  MARK_ACCEPT_INVITE_IN_PROGRESS: acceptInviteActions.markAcceptInviteInProgress.type,
  ACCEPT_IN_PROGRESS_INVITES: acceptInviteActions.acceptInprogressInvites.type,
} as const;

/**
 * These move the screen between the three states of its reducer. The difference between reset and
 * setInvisible matters: at INIT the handler renders nothing, so AcceptInvite unmounts and loses
 * its local state, while at INVISIBLE it stays mounted under a hidden style and continues where it
 * was.
 */
export const AcceptInviteScreenActions = {
  reset: action('FRAMEWORK/ACCEPTINVITE/RESET'),
  setVisible: action('FRAMEWORK/ACCEPTINVITE/VISIBLE'),
  setInvisible: action('FRAMEWORK/ACCEPTINVITE/INVISIBLE'),
};
