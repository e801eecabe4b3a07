// From an invitation's link to a membership: with a password of its own, signed in, or at a provider.
import { all, call, put, takeEvery } from 'typed-redux-saga';
import { RedirectionMode } from '@/core/config/enums';
import { AuthService } from '@/core/identity/AuthService';
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { serverErrorCode, serverMessage } from '@/core/utils/serverMessage';
import { toast } from '@/core/feedback/toasts';
import type { IdentityRefusal } from '@/core/identity/identityError';
import type { IdentityUser } from '@/core/identity/types';
import { describeError } from '@/core/logging/describeError';
import { genericError } from '@/core/utils/errors';
import { OrgListActions } from '@/features/organisation/public';
import { loginActions } from '../login/actions';
import { acceptInviteActions as Actions } from './actions';
import { acceptFederatedInvite, acceptInviteInProgress, inviteAccept, passwordValidation } from './requests';
import { ACCEPT_INVITE_STATUS, type Invitation } from './types';

const { ALREADY_ACCEPTED, ERROR, PASSWORD_VALIDATED } = ACCEPT_INVITE_STATUS;
/**
 * Tells a repeated acceptance from a real failure.
 */
const alreadyAcceptedCode = 'ORG-SERVICE__USER-INVITE-ALREADY-ACCEPTED';

/**
 * Turns the service's answer into a status from which nextStep goes on: PASSWORD_VALIDATED leads a
 * signed-out user to 'signIn', ALREADY_ACCEPTED to 'leave'. An accepted invitation is handled
 * first, whatever user_active says.
 */
function* validatePassword({ payload }: ReturnType<typeof Actions.validatePassword>) {
  try {
    const { invite_accepted, user_active } = yield* call(passwordValidation, payload);
    if (invite_accepted) {
      yield* put(toast({ title: '', message: 'Invite has already been accepted', kind: 'info' }));
      yield* put(Actions.validatePasswordFailure(ALREADY_ACCEPTED));
    } else if (user_active) {
      yield* put(Actions.validatePasswordSuccess(PASSWORD_VALIDATED));
    } else {
      yield* put(
        toast({ title: '', message: 'This user is blocked. Please contact Org Administrator', kind: 'error' }),
      );
      // A blocked user gets this status too, because it makes nextStep answer 'leave'; with ERROR
      // a signed-out user would be left at 'wait'.
      yield* put(Actions.validatePasswordFailure(ALREADY_ACCEPTED));
    }
  } catch (error) {
    // No toast here: the status alone reports the failure. The passcode itself is not put in the
    // log message.
    console.warn('Invitation password not checked:', describeError(error));
    yield* put(Actions.validatePasswordFailure(ERROR));
  }
}

const roleUpdated = 'ROLE-UPDATED';

/**
 * Shared by acceptInvitation and resetPassword. It handles a failed request itself, so the error
 * does not reach the catch of resetPassword, which would report it as a refused password.
 */
function* accept(invitation: Invitation) {
  yield* put(showProgressFor('ACCEPT_INVITE'));
  try {
    const response = yield* call(inviteAccept, invitation);
    // The service sends a code here instead of a sentence, so it is translated; any other
    // non-empty message is shown unchanged.
    if (response.message === roleUpdated) {
      yield* put(
        toast({ title: '', message: 'Invite accepted successfully and your role has been updated', kind: 'success' }),
      );
    } else if (response.message) {
      yield* put(toast({ title: '', message: response.message, kind: 'info' }));
    }
    yield* put(Actions.acceptInviteSuccess({ response }));
    // The membership has just changed, so the list is requested anew. The put does not wait for it
    // to load.
    yield* put(OrgListActions.fetchOrgList());
  } catch (error) {
    const isAccepted = serverErrorCode(error) === alreadyAcceptedCode;
    yield* put(
      isAccepted
        ? toast({ title: '', message: 'User invite for email already has been accepted', kind: 'info' })
        : toast({ title: '', message: 'Failed to accept invite', kind: 'error' }),
    );
    yield* put(Actions.acceptInviteFailure(isAccepted ? ALREADY_ACCEPTED : ERROR));
  } finally {
    // In finally, so that the progress display goes away after a failure or a cancelled saga as
    // well.
    yield* put(removeProgressFor('ACCEPT_INVITE'));
  }
}

function* acceptInvitation({ payload }: ReturnType<typeof Actions.acceptInvite>) {
  yield* accept(payload);
}

/** The pool says what is wrong with a password, and takes another one. Only when it forgot the user, he starts anew. */
function* refuseNewPassword(error: IdentityRefusal, user: IdentityUser) {
  const { message } = describeError(error);
  // With InvalidPasswordException and 'Too short' the toast reads 'Failed to reset password. Too
  // short' and forceNewPassword brings the form back for the same user. With
  // NotAuthorizedException it reads 'Failed to reset password', and the login ends in ERROR.
  const isOver = error.code === 'NotAuthorizedException';
  const reason = isOver ? '' : `. ${message}`;
  yield* put(toast({ title: '', message: `Failed to reset password${reason}`, kind: 'error' }));
  yield* put(isOver ? Actions.resetPasswordFailure(message) : loginActions.forceNewPassword(user));
}

function* resetPassword({ payload }: ReturnType<typeof Actions.resetPasswordAndAccept>) {
  yield* put(showProgressFor('RESET_PASSWORD'));
  try {
    const { username, signInUserSession } = yield* call(new AuthService().updatePassword, payload);
    // The session is spread first, so email and username win over fields of the same name. From
    // here the user counts as signed in while the acceptance is still to come; nextStep needs
    // hasSetPassword to avoid asking for a second one.
    yield* put(Actions.resetPasswordSuccess({ ...signInUserSession, email: payload.email, username }));
    yield* accept(payload);
  } catch (error) {
    yield* refuseNewPassword(error as IdentityRefusal, payload.user);
  } finally {
    yield* put(removeProgressFor('RESET_PASSWORD'));
  }
}

function* markAcceptInviteInProgress({ payload }: ReturnType<typeof Actions.markAcceptInviteInProgress>) {
  try {
    yield* call(acceptInviteInProgress, payload);
    // Must follow the note to the service: on the way back acceptFederatedInvite sends no slug or
    // email, so the service has to know the invitation already.
    new AuthService().navigateToFederatedIdentityProvider(payload.provider, RedirectionMode.ACCEPT_INVITE);
  } catch (error) {
    console.warn('Invitation not marked as in progress:', describeError(error));
    yield* put(Actions.acceptInviteFailure(ERROR));
    // An empty server message falls through to the general text, so the toast is not left blank.
    const message = serverMessage(error) || genericError('unknown error', 'accepting user invite', '');
    yield* put(toast({ title: 'Failed to accept invite', message, kind: 'error' }));
  }
}

function* acceptInProgressInvites() {
  try {
    yield* call(acceptFederatedInvite);
    // The status is set before the login. In the other order the user could be signed in with the
    // status still INIT, for which nextStep answers 'accept' unless the provider is federated.
    yield* put(Actions.acceptInviteSuccess());
    yield* put(loginActions.loginSuccess({}));
  } catch (error) {
    yield* put(Actions.acceptInviteFailure(ERROR));
    yield* put(
      toast({ title: '', message: `Failed to accept invite \n${describeError(error).message}`, kind: 'error' }),
    );
  }
}

/**
 * With takeEvery a repeated action starts a second run beside the first and cancels nothing.
 * Whoever dispatches must see to it that an acceptance is not sent twice.
 */
export function* acceptInviteSaga() {
  yield* all([
    takeEvery(Actions.validatePassword.type, validatePassword),
    takeEvery(Actions.resetPasswordAndAccept.type, resetPassword),
    takeEvery(Actions.acceptInvite.type, acceptInvitation),
    takeEvery(Actions.markAcceptInviteInProgress.type, markAcceptInviteInProgress),
    takeEvery(Actions.acceptInprogressInvites.type, acceptInProgressInvites),
  ]);
}
