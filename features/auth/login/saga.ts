/*
 * Connects the log-in actions to the sagas that carry them out. Those sagas report back with
 * further actions, and some of these set off more work here: a session check that ends in
 * currentSessionAvailable also starts endSessions.
 */
import { all, fork, takeEvery, takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/sagas/safeSaga';
import { watchLogoutStart } from '../logout/saga';
import { RBAC_PERMISSION_PROGRESS } from '../permissions/actions';
import { getPermissions } from '../permissions/saga';
import { forgotPassword } from '../resetPassword/saga';
import { resendVerificationLink } from '../signUp/mailLink';
import { loginActions } from './actions';
import { watchPolicies } from './attachPolicies';
import { authCheckStatus, endSessions, logoutSaga } from './session';
import { authUserSaga } from './signIn';

/** From then on it is known which of the stored sessions is still in use. */
const sessionsSettled = [
  loginActions.currentSessionAvailable,
  loginActions.currentSessionNotAvailable,
  loginActions.logoutSucceed,
].map(({ type }) => type);

/**
 * With takeEvery, two quick log-in presses both run, and refuse keeps the second one quiet. With
 * takeLatest, a new session check or revocation cancels the one still retrying, so no two of them
 * run side by side.
 */
export function* loginSagas() {
  yield* all([
    takeEvery(loginActions.login.type, authUserSaga),
    takeEvery(loginActions.logout.type, logoutSaga),
    takeEvery(RBAC_PERMISSION_PROGRESS, getPermissions),
    takeLatest(loginActions.checkCurrentSession.type, authCheckStatus),
    takeLatest(sessionsSettled, safeSaga(endSessions)),
    takeEvery(loginActions.forgotPasswordCode.type, forgotPassword),
    takeEvery(loginActions.resendVerificationLink.type, resendVerificationLink),
    fork(watchLogoutStart),
    fork(watchPolicies),
  ]);
}
