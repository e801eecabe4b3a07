// Password sign-in: what the identity client answers becomes a result action, or a toast that says what is wrong.
import { call, put } from 'typed-redux-saga';
import { AuthService } from '@/core/identity/AuthService';
import { LOGIN_ACTION_PROGRESS_ID } from '@/core/feedback/processIds';
import { removeProgressFor } from '@/core/feedback/progress';
import { toast } from '@/core/feedback/toasts';
import { isUnanswered, type IdentityRefusal } from '@/core/identity/identityError';
import type { IdentityUser } from '@/core/identity/types';
import { describeError } from '@/core/logging/describeError';
import { loginActions } from './actions';
import type { LoginSession } from './types';

/**
 * Codes that are not listed, NotAuthorizedException among them, fall back to wrongPassword.
 */
const refusals: Record<string, string> = {
  UserNotConfirmedException: 'Account is not verified, click Resend Verification',
  PasswordResetRequiredException: 'Password Reset is yet ',
  UserNotFoundException: 'User does not exist',
};
const unanswered = 'The sign-in service could not be reached. Check your network connection and try again.';
const wrongPassword = 'Email address or password is incorrect';

/**
 * Lifts the tokens out of signInUserSession and leaves the other fields of the user behind.
 * Without a session the tokens are undefined.
 */
const signedInRecord = ({ username, signInUserSession }: IdentityUser): LoginSession => ({
  username,
  accessToken: signInUserSession?.accessToken,
  idToken: signInUserSession?.idToken,
  refreshToken: signInUserSession?.refreshToken,
});

/**
 * Turns the client's answer into at most one result action. It runs inside the try of
 * authUserSaga, so a failing setupMFA ends in refuse like a failed sign-in.
 */
function* goOnWith(user: IdentityUser, auth: AuthService) {
  switch (user.challengeName) {
    case 'SMS_MFA':
    case 'SOFTWARE_TOKEN_MFA':
      // No screen asks for the code, so the attempt ends here.
      return;
    case 'NEW_PASSWORD_REQUIRED':
      console.warn('The user must set a new password');
      yield* put(loginActions.forceNewPassword(user));
      return;
    case 'MFA_SETUP':
      yield* call(auth.setupMFA, user);
      return;
    default:
      yield* put(loginActions.loginSuccess(signedInRecord(user)));
  }
}

function* refuse(error: IdentityRefusal) {
  console.error('Sign-in failed:', describeError(error));
  const isSecondPress = error.message?.includes('Pending sign-in attempt');
  // The check for an unanswered request comes first; otherwise a lost connection would read as a
  // wrong password.
  const message = isUnanswered(error) ? unanswered : (refusals[error.code ?? ''] ?? wrongPassword);
  // A second press gets no toast, as the first attempt is still running, but loginFailure follows
  // in either case.
  if (!isSecondPress) yield* put(toast({ title: 'Error', message, kind: 'error' }));
  yield* put(loginActions.loginFailure(error));
}

export function* authUserSaga({ body }: ReturnType<typeof loginActions.login>) {
  const auth = new AuthService();
  try {
    // call hands over the bare function without its instance, so signIn must work without being
    // given this.
    const user = yield* call(auth.signIn, { email: body.email, password: body.password });
    yield* goOnWith(user, auth);
  } catch (error) {
    // A rejection with null or undefined becomes an empty object, because refuse reads fields of
    // the error and would throw inside this catch.
    yield* refuse((error ?? {}) as IdentityRefusal);
  }
  // Stands after the try so that success, refusal and the silent MFA endings all remove the
  // progress bar.
  yield* put(removeProgressFor(LOGIN_ACTION_PROGRESS_ID));
}
