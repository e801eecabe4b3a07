import { all, fork, takeEvery } from 'typed-redux-saga';
import { watchLogoutStart } from '../logout/saga';
import { RBAC_PERMISSION_PROGRESS } from '../permissions/actions';
import { getPermissions } from '../permissions/saga';
import { forgotPassword } from '../resetPassword/saga';
import { resendVerificationLink } from '../signUp/mailLink';
import { loginActions } from './actions';
import { authCheckStatus, logoutSaga } from './session';
import { authUserSaga } from './signIn';

export function* loginSagas() {
  yield* all([
    takeEvery(loginActions.login.type, authUserSaga),
    takeEvery(loginActions.logout.type, logoutSaga),
    takeEvery(RBAC_PERMISSION_PROGRESS, getPermissions),
    takeEvery(loginActions.checkCurrentSession.type, authCheckStatus),
    takeEvery(loginActions.forgotPasswordCode.type, forgotPassword),
    takeEvery(loginActions.resendVerificationLink.type, resendVerificationLink),
    fork(watchLogoutStart),
  ]);
}
