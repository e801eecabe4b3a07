// Checks the session that an earlier run has stored, and ends the session at a log-out.
import { call, put } from 'typed-redux-saga';
import { AuthService } from '@/core/identity/AuthService';
import { toast } from '@/core/feedback/toasts';
import type { IdentityRefusal } from '@/core/identity/identityError';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { untilDone } from '@/core/sagas/untilDone';
import { sessionEndedText } from '../logout/actions';
import { loginActions } from './actions';

const readSession = async () => {
  const auth = new AuthService();
  await auth.resumeStay();
  const session = await auth.getCurrentSession();
  const { attributes } = await auth.getCurrentUserInfo();
  return { ...session, ...attributes };
};

/** The page that offers another try may stay unpressed: the pool is asked again meanwhile. */
function* tellUnreachable() {
  yield* put(loginActions.currentSessionUnreachable());
}

export function* authCheckStatus() {
  try {
    const session = yield* untilDone(readSession, { onFailure: tellUnreachable });
    if (session) yield* put(loginActions.currentSessionAvailable(session));
  } catch (error) {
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

/** Sessions that ended without network are alive in the cloud until it hears of that. */
export function* endSessions() {
  yield* untilDone(new AuthService().revokeEndedSessions);
}
