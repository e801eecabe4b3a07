// Sign-up, and its confirmation with the mailed code.
import { call, put, takeEvery } from 'typed-redux-saga';
import { AuthService } from '@/core/identity/AuthService';
import { REGISTER_ACTION_PROGRESS_ID } from '@/core/feedback/processIds';
import { removeProgressFor } from '@/core/feedback/progress';
import { toast } from '@/core/feedback/toasts';
import type { IdentityRefusal } from '@/core/identity/identityError';
import { describeError } from '@/core/logging/describeError';
import { UniversalLinkingActions } from '../links/actions';
import { RegisterActions } from './actions';

/**
 * Falls back from code to name, so an error without a code is still told apart by its kind. A
 * thrown null or undefined is replaced by an empty object before it is destructured.
 */
const refusalOf = (error: unknown): IdentityRefusal => {
  const { code, name } = (error ?? {}) as { code?: string; name?: string };
  return { code: code ?? name, message: describeError(error).message };
};

/**
 * Success resets the universal link state. Failure stores one refusal in both the registration and
 * the link state, so the link is not acted on again.
 */
function* confirmUserSaga({ payload }: ReturnType<typeof RegisterActions.onConfirmUser>) {
  try {
    yield* call(new AuthService().confirmSignUp, payload);
    yield* put(toast({ title: 'Success', message: 'User Verification Successful', kind: 'success' }));
    yield* put(RegisterActions.onConfirmUserSuccess());
    yield* put(UniversalLinkingActions.resetUniversalLinkingState());
  } catch (error) {
    const refusal = refusalOf(error);
    console.warn('Confirm user error: ', JSON.stringify(refusal));
    // message may be undefined in a refusal, and the toast then shows an empty text.
    yield* put(toast({ title: 'Error', message: refusal.message ?? '', kind: 'error' }));
    yield* put(RegisterActions.onConfirmUserFailure(refusal));
    yield* put(UniversalLinkingActions.universalLinkingFailure(refusal));
  } finally {
    // Runs after success and failure alike, and also when the saga is cancelled.
    yield* put(removeProgressFor('CONFIRM_USER'));
  }
}

const takenAddress = 'Already registered. Sign in to continue, or select forgot password to recover account';

/**
 * Success puts no toast; registerSuccess alone reports it, with the response wrapped in an object
 * because the reducer unpacks payload.response.
 */
function* registerUserSaga({ payload }: ReturnType<typeof RegisterActions.register>) {
  try {
    const response = yield* call(new AuthService().signUp, payload);
    yield* put(RegisterActions.registerSuccess({ response }));
  } catch (error) {
    const { code, message = '' } = refusalOf(error);
    // UsernameExistsException gives takenAddress, while InvalidPasswordException keeps the message
    // it came with.
    const text = code === 'UsernameExistsException' ? takenAddress : message;
    yield* put(toast({ title: 'Error', message: text, kind: 'error' }));
    yield* put(RegisterActions.registerFailure(text));
  } finally {
    yield* put(removeProgressFor(REGISTER_ACTION_PROGRESS_ID));
  }
}

/**
 * Both watchers are forked, so a confirmation can be handled while a registration is still
 * running.
 */
export function* registerSagas() {
  yield* takeEvery(RegisterActions.register.type, registerUserSaga);
  yield* takeEvery(RegisterActions.onConfirmUser.type, confirmUserSaga);
}
