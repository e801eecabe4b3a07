/*
 * Describes the state of registration, link mailing and the verification email.
 */
import type { IdentityRefusal } from '@/core/identity/identityError';
import type { SignUpRecord } from '@/core/identity/types';

export type SignUpForm = SignUpRecord;

export interface SignUpState {
  status: 'UNKNOWN' | 'CONFIRM_USER_PROGRESS' | 'CONFIRM_USER_SUCCESS' | 'ERROR';
  isLoading: boolean;
  isSigningUp: boolean;
  error: boolean;
  isTNCAccepted: boolean;
  userVerified: boolean;
  signup: string;
  /**
   * Text after a refused sign-up, an object with code and message after a refused confirmation,
   * null once a new sign-up starts.
   */
  errorList: IdentityRefusal | string | null;
}

export interface VerificationState {
  isLoading: boolean;
  isLinkSent: boolean;
  error: boolean;
  messages: { type: 'SUCCESS' | 'ERROR'; message: unknown }[];
}

/**
 * Members count from 0, so INIT is falsy: compare with the member.
 */
export enum VERIFICATION_EMAIL_STATUS {
  INIT,
  PROGRESS,
  READY,
  ERROR,
}

export interface VerificationEmailState {
  status: VERIFICATION_EMAIL_STATUS;
  email: string;
  verificationEmailDetails?: Record<string, unknown>;
}
