// Slices of the sign-up and its confirmation; their handlers come with the verification screens.
import { idleSlice } from '@/core/reducer';
import { VERIFICATION_EMAIL_STATUS, type SignUpState, type VerificationEmailState, type VerificationState } from './types';

export const registerReducer = idleSlice<SignUpState>({
  status: 'UNKNOWN',
  isLoading: false,
  isSigningUp: false,
  error: false,
  isTNCAccepted: true,
  userVerified: false,
  signup: '',
  errorList: {},
});

export const verificationReducer = idleSlice<VerificationState>({ isLoading: false, isLinkSent: false, error: false, messages: [] });

export const verificationEmailReducer = idleSlice<VerificationEmailState>({ status: VERIFICATION_EMAIL_STATUS.INIT, email: '' });
