// Without its policy an account reads no live values.
import { takeLatest } from 'typed-redux-saga';
import { AuthService } from '@/core/identity/AuthService';
import { safeSaga } from '@/core/sagas/safeSaga';
import { untilDone } from '@/core/sagas/untilDone';
import { acceptInviteActions } from '../invite/actions';
import { loginActions } from './actions';

const signIns: readonly string[] = [loginActions.loginSuccess.type, acceptInviteActions.resetPasswordSuccess.type];

function* attachPolicies({ type }: { type: string }) {
  const auth = new AuthService();
  yield* untilDone(signIns.includes(type) ? auth.attachIoTPolicies : auth.attachMissingIoTPolicies);
}

export function* watchPolicies() {
  yield* takeLatest([...signIns, loginActions.currentSessionAvailable.type], safeSaga(attachPolicies));
}
