/*
 * Asks for a verification email for a device and reports the result. The watcher starts a worker
 * for each request, which shows progress, posts the parameters, and puts a toast and then the
 * success or failure action. Progress is removed last in either case.
 */
import { call, put, takeEvery } from 'typed-redux-saga';
import { recordOf } from '@/core/api/shape';
import { failureText } from '@/core/utils/serverMessage';
import { httpPost } from '@/core/api/verbs';
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { toast } from '@/core/feedback/toasts';
import { verificationEmailAction, type VerificationEmailRequest } from './actions';

/**
 * The answer is awaited first, because recordOf is to shape the body and not the promise.
 */
const postVerification = async ({ slug, device_id, params }: VerificationEmailRequest) =>
  recordOf<Record<string, unknown>>(await httpPost(`orgs/${slug}/devices/${device_id}/actions`, params), {});

function* getVerificationEmailSaga({ payload }: ReturnType<typeof verificationEmailAction.verifyEmailLink>) {
  yield* put(showProgressFor('EMAIL_VERIFICATION'));
  try {
    const answer = yield* call(postVerification, payload);
    yield* put(toast({ title: 'Success', message: 'Verification Email Link ...', kind: 'success' }));
    yield* put(verificationEmailAction.verifyEmailLinkSuccess(answer));
  } catch (error) {
    const text = failureText(error, 'sending the verification email');
    yield* put(toast({ title: 'Error', message: text, kind: 'error' }));
    // The state action gets the thrown error itself, while the toast above had the readable text.
    yield* put(verificationEmailAction.verifyEmailLinkFailure(error));
  } finally {
    yield* put(removeProgressFor('EMAIL_VERIFICATION'));
  }
}

export function* watchVerificationEmailSaga() {
  yield* takeEvery(verificationEmailAction.verifyEmailLink.type, getVerificationEmailSaga);
}
