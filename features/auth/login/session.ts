// Checks the session that an earlier run has stored, and ends the session at a log-out.
import { call, put } from 'typed-redux-saga';
import { AuthService } from '@/core/identity/AuthService';
import { toast } from '@/core/feedback/toasts';
import { type IdentityRefusal, isUnanswered } from '@/core/identity/identityError';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { sessionEndedText } from '../logout/actions';
import { loginActions } from './actions';

export function* authCheckStatus() {
  const auth = new AuthService();
  try {
    yield* call(auth.resumeStay);
    const session = yield* call(auth.getCurrentSession);
    const { attributes } = yield* call(auth.getCurrentUserInfo);
    yield* put(loginActions.currentSessionAvailable({ ...session, ...attributes }));
  } catch (error) {
    if (isUnanswered(error)) {
      yield* put(loginActions.currentSessionUnreachable());
      return;
    }
    yield* put(loginActions.currentSessionNotAvailable());
    const isEnded = (error as IdentityRefusal).code === 'NotAuthorizedException';
    if (isEnded) yield* put(toast({ title: '', message: sessionEndedText, kind: 'info' }));
  }
}

/** By now the app shows the log-in screen, so a failure here must not keep the user from signing in again. */
export function* logoutSaga() {
  try {
    yield* call(new AuthService().signOutCurrentUser);
  } catch (error) {
    VTBugsnag.notify('The identity client could not sign out', error);
  }
  yield* put(loginActions.logoutSucceed());
}
