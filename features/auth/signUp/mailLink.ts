// Sends the link that confirms a sign-up once more.
import { call, put, takeEvery } from 'typed-redux-saga';
import { AuthService } from '@/core/identity/AuthService';
import { EMAIL_VARIFICATION_ACTION_PROGRESS_ID } from '@/core/feedback/processIds';
import { removeProgressFor } from '@/core/feedback/progress';
import { toast } from '@/core/feedback/toasts';
import { describeError } from '@/core/logging/describeError';
import { underProgress } from '@/core/sagas/underProgress';
import { UniversalLinkingActions } from '../links/actions';
import { loginActions } from '../login/actions';
import { VerificationActions } from './actions';

const mailLink = (email: string) => new AuthService().sendEmailLink(email);

export function* resendVerificationLink({ payload }: ReturnType<typeof loginActions.resendVerificationLink>) {
  const { type, message } = yield* underProgress(EMAIL_VARIFICATION_ACTION_PROGRESS_ID, call(mailLink, payload));
  if (type === 'SUCCESS') {
    yield* put(loginActions.resendVerificationSuccess(String(message)));
    yield* put(UniversalLinkingActions.resetUniversalLinkingState());
    yield* put(toast({ title: 'Success', message: 'Verification email sent successfully', kind: 'success' }));
  } else {
    yield* put(loginActions.resendVerificationFailure(describeError(message).message));
    yield* put(toast({ title: 'Error', message: 'Verification mail could not be sent', kind: 'error' }));
  }
}

function* callSendLink({ payload }: ReturnType<typeof VerificationActions.sendLink>) {
  try {
    const { type, message } = yield* call(mailLink, payload);
    if (type === 'SUCCESS') {
      yield* put(toast({ title: 'Success', message: 'Verification Link sent to email', kind: 'success' }));
      yield* put(VerificationActions.sentLinkSuccess(message));
    } else {
      yield* put(toast({ title: 'Error', message: 'Unable to mail verification link', kind: 'error' }));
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
