// Where the user stands in sign-in, and what the last successful step left.
import { reducerOf } from '@/core/reducer';
import { acceptInviteActions } from '../invite/actions';
import { ACCEPT_INVITE_STATUS } from '../invite/types';
import { loginActions } from './actions';
import type { LoginState } from './types';

/**
 * The optional flags and messages are absent here, so they read as undefined until a first action
 * sets them.
 */
const initial: LoginState = {
  status: 'UNKNOWN',
  session: null,
  user: {},
  acceptInviteStatus: ACCEPT_INVITE_STATUS.INIT,
  login: [],
};

/**
 * Shared by the three actions that complete a sign-in with a password; spread after the old state
 * so that it wins.
 */
const signedIn = { status: 'LOGGED_IN', isLoggedIn: true, isLoggingIn: false, isProcessing: false } as const;
const ended = { isLoggingIn: false, isProcessing: false } as const;

export const loginReducer = reducerOf<LoginState>(initial, on => {
  on(loginActions.checkCurrentSession, state => ({ ...state, status: 'CHECKING_CURRENT_SESSION' }));
  // A resumed session sets status and session but leaves isLoggedIn as it was.
  on(loginActions.currentSessionAvailable, (state, { payload }) => ({
    ...state,
    status: 'LOGGED_IN',
    session: payload,
  }));
  on(loginActions.currentSessionNotAvailable, state => ({ ...state, status: 'NOT_LOGGED_IN', session: null }));
  // Unlike currentSessionNotAvailable this keeps the session, because a pool that cannot be
  // reached has not judged it.
  on(loginActions.currentSessionUnreachable, state => ({ ...state, status: 'POOL_UNREACHABLE' }));
  // Builds a new user object even for the same address, and that change of identity makes the
  // effect in useProviderOutcome run again.
  on(loginActions.setUserEmail, (state, { payload }) => ({ ...state, user: { email: payload } }));
  // Wipes the result and messages of the previous attempt; status stays as it was until an answer
  // arrives.
  on(loginActions.login, state => ({ ...state, isProcessing: true, login: [], isLoggedIn: false, messages: [] }));
  // Stores the challenged user itself. A copy would break the rule that the identity client gets
  // the same object back.
  on(loginActions.forceNewPassword, (state, { data }) => ({
    ...state,
    status: 'RESET_PASSWORD_REQUIRED',
    session: data,
  }));
  on(loginActions.loginSuccess, (state, { data }) => ({ ...state, ...signedIn, session: data, login: data }));
  // The error may be absent, hence the optional reads. A bare { code: 'NetworkError' } gives one
  // message with that errorCode and an undefined text.
  on(loginActions.loginFailure, (state, { error }) => ({
    ...state,
    ...ended,
    status: 'ERROR',
    messages: [{ type: 'error', errorCode: error?.code, message: error?.message }],
  }));
  on(loginActions.logout, state => ({
    ...state,
    status: 'LOGGED_OUT',
    login: {},
    isLoggedIn: false,
    isLoggingIn: false,
  }));
  on(loginActions.resendVerificationSuccess, state => ({ ...state, status: 'VERIFICATION_MAIL_SENT' }));
  // Several failures share the status ERROR, but only loginFailure also fills messages.
  on(loginActions.resendVerificationFailure, state => ({ ...state, status: 'ERROR' }));
  on(loginActions.resetResendVerification, state => ({ ...state, status: 'UNKNOWN' }));
  on(loginActions.forgotPasswordCodeSuccess, (state, { payload }) => ({
    ...state,
    status: 'FORGOT_PASSWORD_CODE_SENT',
    user: { email: payload },
  }));
  on(loginActions.forgotPasswordCodeFailure, state => ({ ...state, status: 'ERROR' }));
  // Drops everything at once, including the session, the typed address and the state of an
  // invitation.
  on(loginActions.resetToLoginPage, () => initial);

  on(acceptInviteActions.resetPasswordSuccess, (state, { payload }) => ({
    ...state,
    ...signedIn,
    login: payload,
    session: payload,
  }));
  // The payload goes to login only, whereas resetPasswordSuccess also makes it the session.
  on(acceptInviteActions.resetPasswordAndAcceptSuccess, (state, { payload }) => ({
    ...state,
    ...signedIn,
    login: payload,
  }));
  on(acceptInviteActions.resetPasswordFailure, state => ({ ...state, status: 'ERROR' }));
  on(acceptInviteActions.validatePassword, state => ({
    ...state,
    acceptInviteStatus: ACCEPT_INVITE_STATUS.PASSWORD_VALIDATING,
  }));
  // These actions carry the new status as their payload, so
  // acceptInviteFailure(ACCEPT_INVITE_STATUS.ERROR) stores ERROR.
  on(
    [
      acceptInviteActions.validatePasswordSuccess,
      acceptInviteActions.validatePasswordFailure,
      acceptInviteActions.acceptInviteFailure,
    ],
    (state, { payload }) => ({ ...state, acceptInviteStatus: payload }),
  );
  // An undefined payload becomes null, the value that stands for no session.
  on(acceptInviteActions.acceptInviteSuccess, (state, { payload }) => ({
    ...state,
    acceptInviteStatus: ACCEPT_INVITE_STATUS.SUCCESS,
    session: payload ?? null,
  }));
  on(acceptInviteActions.resetAcceptInvite, state => ({ ...state, acceptInviteStatus: ACCEPT_INVITE_STATUS.INIT }));
});
