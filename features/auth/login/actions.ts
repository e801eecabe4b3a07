// Sign-in, session, log-out and forgotten password. Some type texts end in a blank or are misspelt:
// every watcher and reducer compares them exactly, so they stay as they are.
import type { IdentityRefusal } from '@/core/identity/identityError';
import type { IdentityUser } from '@/core/identity/types';
import { action } from '@/core/sagas/operation';
import type { LoginSession, SignInBody } from './types';

export const loginActions = {
  checkCurrentSession: action('FEATURES/AUTH/CHECK_CURRENT_SESSION '),
  currentSessionAvailable: action('FEATURES/AUTH/CURRENT_SESSION_AVAILABLE ', (payload: LoginSession) => ({ payload })),
  currentSessionNotAvailable: action('FEATURES/AUTH/CURRENT_SESSION_NOT_AVAILABLE '),
  /** A session is stored, but without network nobody can say whether it is still valid. */
  currentSessionUnreachable: action('FEATURES/AUTH/CURRENT_SESSION_UNREACHABLE'),
  loginGoogle: action('FEATURES/AUTH/LOGIN_WITH_GOOGLE'),
  loginLinkedIn: action('FEATURES/AUTH/LOGIN_WITH_LINKED_IN'),
  setUserEmail: action('FEATURES/AUTH/SET_USER_EMAIL', (payload: string) => ({ payload })),
  /** Carries the password in clear: never log this action. */
  login: action('FEATURES/AUTH/LOGIN_PROGERSS', (body: SignInBody) => ({ body })),
  forceNewPassword: action('FEATURES/AUTH/LOGIN_FORCE_NEW_PASSWORD', (data: IdentityUser) => ({ data })),
  loginSuccess: action('FEATURES/AUTH/LOGIN_SUCCESS', (data: LoginSession) => ({ data })),
  loginFailure: action('FEATURES/AUTH/LOGIN_FAILURE', (error?: IdentityRefusal) => ({ error })),
  loginTimeout: action('FEATURES/AUTH/LOGIN_TIMEOUT', (time?: number) => ({ time })),
  logout: action('FEATURES/AUTH/LOGOUT_PROGRESS', (payload: boolean) => ({ payload })),
  logoutSucceed: action('FEATURES/AUTH/LOGOUT_SUCCEED'),
  resendVerificationLink: action('FEATURES/AUTH/RESEND_VERIFICATION_LINK', (payload: string) => ({ payload })),
  resendVerificationSuccess: action('FEATURES/AUTH/RESEND_VERIFICATION_LINK_SUCCESS', (payload: string) => ({
    payload,
  })),
  resendVerificationFailure: action('FEATURES/AUTH/RESEND_VERIFICATION_LINK_FAILED', (payload: string) => ({
    payload,
  })),
  resetResendVerification: action('FEATURES/AUTH/RESET_RESEND_VERIFICATION'),
  forgotPasswordCode: action('FEATURES/AUTH/FORGOT_PASSWORD_CODE', (payload: string) => ({ payload })),
  forgotPasswordCodeSuccess: action('FEATURES/AUTH/FORGOT_PASSWORD_CODE_SUCCESS', (payload: string) => ({ payload })),
  forgotPasswordCodeFailure: action('FEATURES/AUTH/FORGOT_PASSWORD_CODE_FAILED', (payload: string) => ({ payload })),
  resetToLoginPage: action('FEATURES/AUTH/RESET_TO_LOGIN'),
};

export const LOGIN_ACTIONS = {
  CHECK_CURRENT_SESSION: loginActions.checkCurrentSession.type,
  CURRENT_SESSION_AVAILABLE: loginActions.currentSessionAvailable.type,
  CURRENT_SESSION_NOT_AVAILABLE: loginActions.currentSessionNotAvailable.type,
  LOGIN_WITH_GOOGLE: loginActions.loginGoogle.type,
  LOGIN_WITH_LINKED_IN: loginActions.loginLinkedIn.type,
  SET_USER_EMAIL: loginActions.setUserEmail.type,
  LOGIN_PROGERSS: loginActions.login.type,
  LOGIN_FORCE_NEW_PWD: loginActions.forceNewPassword.type,
  LOGIN_SUCCESS: loginActions.loginSuccess.type,
  LOGIN_FAILURE: loginActions.loginFailure.type,
  LOGIN_TIMEOUT: loginActions.loginTimeout.type,
  LOGOUT_PROGRESS: loginActions.logout.type,
  LOGOUT_SUCCEED: loginActions.logoutSucceed.type,
  LOGOUT_FAILED: 'FEATURES/AUTH/LOGOUT_FAILED',
  RESEND_VERIFICATION: loginActions.resendVerificationLink.type,
  RESEND_VERIFICATION_SUCCESS: loginActions.resendVerificationSuccess.type,
  RESEND_VERIFICATION_FAILED: loginActions.resendVerificationFailure.type,
  RESET_RESEND_VERIFICATION: loginActions.resetResendVerification.type,
  FORGOT_PASSWORD_CODE: loginActions.forgotPasswordCode.type,
  FORGOT_PASSWORD_CODE_SUCCESS: loginActions.forgotPasswordCodeSuccess.type,
  FORGOT_PASSWORD_CODE_FAILED: loginActions.forgotPasswordCodeFailure.type,
  RESET_TO_LOGIN_PAGE: loginActions.resetToLoginPage.type,
} as const;

export const rbacActions = loginActions;
export const RBAC_ACTIONS = LOGIN_ACTIONS;
