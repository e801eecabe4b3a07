// Sends the link that confirms a sign-up once more.
import { call, put, takeEvery } from 'typed-redux-saga';
import { AuthService, EMAIL_VARIFICATION_ACTION_PROGRESS_ID, removeProgressFor, showToast } from '@/core/http';
import { describeError } from '@/core/logging/describeError';
import { UniversalLinkingActions } from '../links/actions';
import { loginActions } from '../login/actions';
import { VerificationActions } from './actions';

const mailLink = (email: string) => new AuthService().sendEmailLink(email);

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
