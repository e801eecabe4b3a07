// Forgotten passwords: a mailed link, and the new password that its code allows.
import { call, put, takeEvery } from 'typed-redux-saga';
import { AuthService } from '@/core/identity/AuthService';
import { FORGOTTEN_PASSWORD_PROCESS_ID } from '@/core/feedback/processIds';
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { safeSaga } from '@/core/sagas/safeSaga';
import { toast } from '@/core/feedback/toasts';
import { describeError } from '@/core/logging/describeError';
import { loginActions } from '../login/actions';
import { ForgotPasswordSubmitActions as Actions } from './actions';

const mailResetLink = (email: string) => new AuthService().forgotPassword(email.trim());

export function* forgotPassword({ payload: email }: ReturnType<typeof loginActions.forgotPasswordCode>) {
  yield* put(showProgressFor(FORGOTTEN_PASSWORD_PROCESS_ID));
  try {
    const { type, message } = yield* call(mailResetLink, email);
    if (type === 'ERROR') throw message;
    yield* put(
      toast({
        title: 'Success',
        message: 'Reset password link will be sent to your email if it exists',
        kind: 'success',
      }),
    );
    yield* put(loginActions.forgotPasswordCodeSuccess(email));
  } catch (error) {
    yield* put(toast({ title: 'Error', message: 'Error in sending reset link', kind: 'error' }));
    yield* put(loginActions.forgotPasswordCodeFailure(describeError(error).message));
  } finally {
    yield* put(removeProgressFor(FORGOTTEN_PASSWORD_PROCESS_ID));
  }
}

function* setNewPassword({ payload }: ReturnType<typeof Actions.forgotPasswordSubmit>) {
  yield* call(new AuthService().forgotPasswordSubmit, payload);
  yield* put(Actions.forgotPasswordSubmitSuccess());
  yield* put(toast({ title: 'Success', message: 'New Password set successfully', kind: 'success' }));
}

function* setNewPasswordFailed(error: unknown) {
  yield* put(
    toast({ title: 'Error', message: describeError(error).message || 'New Password could not set', kind: 'error' }),
  );
  yield* put(Actions.forgotPasswordSubmitFailure());
}

export function* watchForgotPasswordSubmitSaga() {
  const { type } = Actions.forgotPasswordSubmit;
  yield* takeEvery(
    type,
    safeSaga(setNewPassword, { progressId: type, showProgress: true, onError: setNewPasswordFailed }),
  );
}
