// Setting a new password with the code that was mailed.
import { action } from '@/core/sagas/operation';

export interface ForgotPasswordSubmitPayload {
  email: string;
  code: string;
  password: string;
}

export const ForgotPasswordSubmitActions = {
  /** Carries the code and the new password in clear: never log this action. */
  forgotPasswordSubmit: action(
    'FEATURES/AUTH/FORGOT_PASSWORD_SUBMIT/PROGRESS',
    (payload: ForgotPasswordSubmitPayload) => ({ payload }),
  ),
  forgotPasswordSubmitSuccess: action('FEATURES/AUTH/FORGOT_PASSWORD_SUBMIT/SUCCESS'),
  forgotPasswordSubmitFailure: action('FEATURES/AUTH/FORGOT_PASSWORD_SUBMIT/FAILURE'),
  forgotPasswordSubmitReset: action('FEATURES/AUTH/FORGOT_PASSWORD_SUBMIT/RESET'),
};

export const ForgotPasswordSubmitActionTypes = {
  FORGOT_PASSWORD_SUBMIT_PROGRESS: ForgotPasswordSubmitActions.forgotPasswordSubmit.type,
  FORGOT_PASSWORD_SUBMIT_SUCCESS: ForgotPasswordSubmitActions.forgotPasswordSubmitSuccess.type,
  FORGOT_PASSWORD_SUBMIT_FAILURE: ForgotPasswordSubmitActions.forgotPasswordSubmitFailure.type,
  FORGOT_PASSWORD_SUBMIT_RESET: ForgotPasswordSubmitActions.forgotPasswordSubmitReset.type,
} as const;
