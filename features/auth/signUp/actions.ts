// Sign-up, its confirmation, and the mails with the confirmation's link.
import { action } from '@/core/sagas/operation';
import type { SignUpAnswer } from '@/core/identity/account';
import type { IdentityRefusal } from '@/core/identity/identityError';
import type { SignUpForm } from './types';

export const RegisterActions = {
  onVerificationPageLoad: action('FEATURES/AUTH/ON_VERIFICATION_PAGE'),
  /** Carries the password in clear: never log this action. */
  register: action('FEATURES/AUTH/SIGNUP_PROGERSS', (payload: SignUpForm) => ({ payload })),
  registerSuccess: action('FEATURES/AUTH/SIGNUP_SUCCESS', (payload: { response: SignUpAnswer }) => ({ payload })),
  registerFailure: action('FEATURES/AUTH/SIGNUP_FAILURE', (payload: string) => ({ payload })),
  registerWithGoogle: action('FEATURES/AUTH/REGISTER_WITH_GOOGLE'),
  registerWithLinkedIn: action('FEATURES/AUTH/REGISTER_WITH_LINKED_IN'),
  resetToRegister: action('FEATURES/AUTH/RESET_REGISTER'),
  /** Carries the confirmation code: never log this action. */
  onConfirmUser: action('FEATURES/AUTH/CONFIRM_USER', (payload: { email: string; code: string }) => ({ payload })),
  onConfirmUserSuccess: action('FEATURES/AUTH/CONFIRM_USER_SUCCESS'),
  onConfirmUserFailure: action('FEATURES/AUTH/CONFIRM_USER_FAILURE', (error: IdentityRefusal) => ({ error })),
};

export const RegisterActionTypes = {
  ON_VERIFICATION_PAGE: RegisterActions.onVerificationPageLoad.type,
  SIGNUP_PROGERSS: RegisterActions.register.type,
  SIGNUP_SUCCESS: RegisterActions.registerSuccess.type,
  SIGNUP_FAILURE: RegisterActions.registerFailure.type,
  REGISTER_WITH_GOOGLE: RegisterActions.registerWithGoogle.type,
  REGISTER_WITH_LINKED_IN: RegisterActions.registerWithLinkedIn.type,
  RESET_REGISTER_STATE: RegisterActions.resetToRegister.type,
  CONFIRM_USER: RegisterActions.onConfirmUser.type,
  CONFIRM_USER_SUCCESS: RegisterActions.onConfirmUserSuccess.type,
  CONFIRM_USER_FAILURE: RegisterActions.onConfirmUserFailure.type,
} as const;

export const VerificationActions = {
  onVerificationLoad: action('FEATURES/AUTH/VERIFICATION/ON_VERIFICATION_PAGE_LOAD'),
  sendLink: action('FEATURES/AUTH/VERIFICATION/VERIFICATION_PROGERSS', (payload: string) => ({ payload })),
  sentLinkSuccess: action('FEATURES/AUTH/VERIFICATION/VERIFICATION_SUCCESS', (payload: unknown) => ({ payload })),
  sentLinkFailure: action('FEATURES/AUTH/VERIFICATION/VERIFICATION_FAILURE', (payload: unknown) => ({ payload })),
};

export interface VerificationEmailRequest {
  slug: string;
  device_id: number | string;
  params: unknown;
}

export const verificationEmailAction = {
  verifyEmailLink: action(
    'FEATURES/VERIFICATION-EMAIL/VERIFICATION_EMAIL_LINK',
    (payload: VerificationEmailRequest) => ({ payload }),
  ),
  verifyEmailLinkSuccess: action(
    'FEATURES/VERIFICATION-EMAIL/VERIFICATION_EMAIL_LINK_SUCCESS',
    (data: Record<string, unknown>) => ({ data }),
  ),
  verifyEmailLinkFailure: action('FEATURES/VERIFICATION-EMAIL/VERIFICATION_EMAIL_LINK_FAILURE', (error: unknown) => ({
    error,
  })),
  verifyEmailLinkReset: action('FEATURES/VERIFICATION-EMAIL/VERIFICATION_EMAIL_LINK_STATE'),
  setEmail: action('FEATURES/VERIFICATION-EMAIL/VERIFICATION_EMAIL_LINK_SET_EMAIL', (email: string) => ({ email })),
};

export const VERIFICATION_EMAIL_LINK_TYPES = {
  VERIFICATION_EMAIL_LINK: verificationEmailAction.verifyEmailLink.type,
  VERIFICATION_EMAIL_LINK_SUCCESS: verificationEmailAction.verifyEmailLinkSuccess.type,
  VERIFICATION_EMAIL_LINK_FAILURE: verificationEmailAction.verifyEmailLinkFailure.type,
  VERIFICATION_EMAIL_LINK_RESET_STATE: verificationEmailAction.verifyEmailLinkReset.type,
  VERIFICATION_EMAIL_LINK_SET_EMAIL: verificationEmailAction.setEmail.type,
} as const;
