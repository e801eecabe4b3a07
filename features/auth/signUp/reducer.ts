/*
 * Keeps three separate slices of sign-up state: the registration with its confirmation, the
 * mailing of a verification link, and the request for a verification email. A request raises a
 * loading flag or a progress status, and the success or failure action that follows settles it.
 * Handlers spread the previous state and change a few fields, while the two resets hand back the
 * shared initial object, so that object must not be mutated.
 */
import { reducerOf } from '@/core/reducer';
import { RegisterActions, verificationEmailAction, VerificationActions } from './actions';
import {
  VERIFICATION_EMAIL_STATUS,
  type SignUpState,
  type VerificationEmailState,
  type VerificationState,
} from './types';

const initialSignUp: SignUpState = {
  status: 'UNKNOWN',
  isLoading: false,
  isSigningUp: false,
  error: false,
  isTNCAccepted: true,
  userVerified: false,
  signup: '',
  errorList: {},
};

export const registerReducer = reducerOf(initialSignUp, on => {
  on(RegisterActions.onVerificationPageLoad, state => ({ ...state, isSigningUp: false }));
  // A failure from an earlier attempt is wiped here, so its text does not linger while the new
  // request runs.
  on(RegisterActions.register, state => ({ ...state, isLoading: true, error: false, errorList: null }));
  // isLoading ends with the request, while isSigningUp stays true until the verification page
  // loads, the next sign-up fails or the state is reset.
  on(RegisterActions.registerSuccess, (state, { payload: { response } }) => ({
    ...state,
    signup: response.user.username,
    userVerified: response.userConfirmed,
    isLoading: false,
    isSigningUp: true,
  }));
  on(RegisterActions.registerFailure, (state, { payload }) => ({
    ...state,
    error: true,
    isLoading: false,
    isSigningUp: false,
    errorList: payload,
  }));
  on(RegisterActions.resetToRegister, () => initialSignUp);
  on(RegisterActions.onConfirmUser, state => ({ ...state, status: 'CONFIRM_USER_PROGRESS' }));
  on(RegisterActions.onConfirmUserSuccess, state => ({ ...state, status: 'CONFIRM_USER_SUCCESS' }));
  // This action carries its refusal in error, not in payload. The code inside it decides what
  // verificationOutcome says.
  on(RegisterActions.onConfirmUserFailure, (state, { error }) => ({ ...state, status: 'ERROR', errorList: error }));
});

const initialVerification: VerificationState = { isLoading: false, isLinkSent: false, error: false, messages: [] };

export const verificationReducer = reducerOf(initialVerification, on => {
  // Emptying messages drops the outcomes of earlier sends, as both result handlers below append.
  on(VerificationActions.sendLink, state => ({ ...state, isLoading: true, isLinkSent: false, messages: [] }));
  on(VerificationActions.sentLinkSuccess, (state, { payload }) => ({
    ...state,
    messages: [...state.messages, { type: 'SUCCESS', message: payload }],
    isLinkSent: true,
    isLoading: false,
  }));
  on(VerificationActions.sentLinkFailure, (state, { payload }) => ({
    ...state,
    messages: [...state.messages, { type: 'ERROR', message: payload }],
    isLinkSent: false,
    isLoading: false,
  }));
});

const initialEmail: VerificationEmailState = { status: VERIFICATION_EMAIL_STATUS.INIT, email: '' };

export const verificationEmailReducer = reducerOf(initialEmail, on => {
  on(verificationEmailAction.verifyEmailLink, state => ({ ...state, status: VERIFICATION_EMAIL_STATUS.PROGRESS }));
  on(verificationEmailAction.verifyEmailLinkSuccess, (state, { data }) => ({
    ...state,
    status: VERIFICATION_EMAIL_STATUS.READY,
    verificationEmailDetails: data,
  }));
  // Details from an earlier success survive a failure, so read status before
  // verificationEmailDetails.
  on(verificationEmailAction.verifyEmailLinkFailure, state => ({ ...state, status: VERIFICATION_EMAIL_STATUS.ERROR }));
  on(verificationEmailAction.verifyEmailLinkReset, () => initialEmail);
  on(verificationEmailAction.setEmail, (state, { email }) => ({ ...state, email }));
});
