/*
 * Runs the sign-up requests and reports how they end. A worker calls its service, turns the answer
 * into a success or failure action for the reducers, and usually puts a toast beside it. Workers
 * that track progress remove their entry in a finally block, so it goes on either outcome. The
 * exported watchers use takeEvery, so overlapping requests run side by side, while
 * resendVerificationLink is exported as a bare worker.
 */
import { call, put, takeEvery } from 'typed-redux-saga';
import {
  AuthService,
  EMAIL_VARIFICATION_ACTION_PROGRESS_ID,
  httpPost,
  REGISTER_ACTION_PROGRESS_ID,
  removeProgressFor,
  serverMessage,
  showProgressFor,
  showToast,
} from '@/core/http';
import { describeError } from '@/core/logging/describeError';
import { formattedErrorMessage } from '@/core/utils/errors';
import { UniversalLinkingActions } from '../links/actions';
import { loginActions } from '../login/actions';
import { RegisterActions, verificationEmailAction, VerificationActions, type VerificationEmailRequest } from './actions';
import type { IdentityError } from './types';

/**
 * Accepts whatever was thrown: null or undefined becomes an empty object, so the destructuring
 * cannot fail. Without a code the name stands in, so a TypeError yields the code 'TypeError'.
 */
const identityErrorOf = (error: unknown): IdentityError => {
  const { code, name } = (error ?? {}) as { code?: string; name?: string };
  return { code: code ?? name, message: describeError(error).message };
};

/**
 * The outcome goes to two places: the registration state, and the universal link state, which is
 * reset on success and given the same refusal on failure.
 */
function* confirmUserSaga({ payload }: ReturnType<typeof RegisterActions.onConfirmUser>) {
  try {
    yield* call(new AuthService().confirmSignUp, payload);
    yield* put(showToast('Success', 'User Verification Successful', 'success'));
    yield* put(RegisterActions.onConfirmUserSuccess());
    yield* put(UniversalLinkingActions.resetUniversalLinkingState());
  } catch (error) {
    const refusal = identityErrorOf(error);
    // The refusal is a plain object, so its message shows up in the JSON. The message of an Error
    // would not, as it is not enumerable.
    console.warn('Confirm user error: ', JSON.stringify(refusal));
    yield* put(showToast('Error', refusal.message ?? '', 'error'));
    yield* put(RegisterActions.onConfirmUserFailure(refusal));
    yield* put(UniversalLinkingActions.universalLinkingFailure(refusal));
  } finally {
    // This worker only removes the progress entry and does not put it up itself.
    yield* put(removeProgressFor('CONFIRM_USER'));
  }
}

const takenAddress = 'Already registered. Sign in to continue, or select forgot password to recover account';

function* registerUserSaga({ payload }: ReturnType<typeof RegisterActions.register>) {
  try {
    const response = yield* call(new AuthService().signUp, payload);
    yield* put(RegisterActions.registerSuccess({ response }));
  } catch (error) {
    const { code, message = '' } = identityErrorOf(error);
    // Only a taken address gets its own wording; another code, such as InvalidPasswordException,
    // keeps the message of the error. The same text goes to the toast and to the state.
    const text = code === 'UsernameExistsException' ? takenAddress : message;
    yield* put(showToast('Error', text, 'error'));
    yield* put(RegisterActions.registerFailure(text));
  } finally {
    yield* put(removeProgressFor(REGISTER_ACTION_PROGRESS_ID));
  }
}

/**
 * takeEvery forks its watcher and returns at once, so the second line is reached without waiting
 * for a registration.
 */
export function* registerSagas() {
  yield* takeEvery(RegisterActions.register.type, registerUserSaga);
  yield* takeEvery(RegisterActions.onConfirmUser.type, confirmUserSaga);
}

/**
 * Shared by both workers that mail a link. They read type and message from what it resolves to.
 */
const mailLink = (email: string) => new AuthService().sendEmailLink(email);

/**
 * A refusal is recognised by the type of the answer, not by a thrown error. The universal link
 * state is reset only on success, so after a refusal it stays as it was.
 */
export function* resendVerificationLink({ payload }: ReturnType<typeof loginActions.resendVerificationLink>) {
  const { type, message } = yield* call(mailLink, payload);
  if (type === 'SUCCESS') {
    yield* put(loginActions.resendVerificationSuccess(String(message)));
    yield* put(UniversalLinkingActions.resetUniversalLinkingState());
    yield* put(showToast('Success', 'Verification email sent successfully', 'success'));
  } else {
    yield* put(loginActions.resendVerificationFailure(describeError(message).message));
    yield* put(showToast('Error', 'Verification mail could not be sent', 'error', true));
  }
}

/**
 * There are two ways to fail. An answer of another type puts a toast and stores its message, while
 * a thrown error is only stored, without a toast.
 */
function* callSendLink({ payload }: ReturnType<typeof VerificationActions.sendLink>) {
  try {
    const { type, message } = yield* call(mailLink, payload);
    if (type === 'SUCCESS') {
      yield* put(showToast('Success', 'Verification Link sent to email', 'success'));
      yield* put(VerificationActions.sentLinkSuccess(message));
    } else {
      yield* put(showToast('Error', 'Unable to mail verification link', 'error', true));
      yield* put(VerificationActions.sentLinkFailure(message));
    }
  } catch (error) {
    yield* put(VerificationActions.sentLinkFailure(error));
  } finally {
    yield* put(removeProgressFor(EMAIL_VARIFICATION_ACTION_PROGRESS_ID));
  }
}

export function* verificationSagas() {
  yield* takeEvery(VerificationActions.sendLink.type, callSendLink);
}

/**
 * With slug 'acme' and device_id 7 the path becomes orgs/acme/devices/7/actions.
 */
const postVerification = ({ slug, device_id, params }: VerificationEmailRequest) =>
  httpPost<Record<string, unknown>>(`orgs/${slug}/devices/${device_id}/actions`, params);

function* getVerificationEmailSaga({ payload }: ReturnType<typeof verificationEmailAction.verifyEmailLink>) {
  // Progress goes up before the try and comes down in the finally under the same id, so the two
  // strings must stay equal.
  yield* put(showProgressFor('EMAIL_VERIFICATION'));
  try {
    const answer = yield* call(postVerification, payload);
    yield* put(showToast('Success', 'Verification Email Link ...', 'success'));
    yield* put(verificationEmailAction.verifyEmailLinkSuccess(answer));
  } catch (error) {
    // The toast gets a readable text, while the failure action below carries the error as it was
    // thrown.
    const text = formattedErrorMessage(serverMessage(error), 'unknown error', 'sending the verification email');
    yield* put(showToast('Error', text, 'error', true));
    yield* put(verificationEmailAction.verifyEmailLinkFailure(error));
  } finally {
    yield* put(removeProgressFor('EMAIL_VERIFICATION'));
  }
}

export function* watchVerificationEmailSaga() {
  yield* takeEvery(verificationEmailAction.verifyEmailLink.type, getVerificationEmailSaga);
}
