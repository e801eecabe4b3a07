import { takeEvery } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { InviteUserActions } from './actions';
import { inviteUser, inviteUserFailed } from './inviteUser';

export function* watchInviteUser() {
  const { type } = InviteUserActions.inviteUser;
  yield* takeEvery(type, safeSaga(inviteUser, { progressId: type, showProgress: true, onError: inviteUserFailed }));
}
