// What the verification screen makes of the user pool's answer.
import type { SignUpState } from './types';

const generalFailure = "Couldn't verify the Email. Please try again.";

/** After these failures the user can only go on to the sign-in. */
const leadingToLogin = new Set(['CodeMismatchException', 'LimitExceededException', 'NotAuthorizedException']);
/** After these failures a new mail may help. */
const worthAnotherMail = new Set([
  'ExpiredCodeException',
  'UserLambdaValidationException',
  'UnexpectedLambdaException',
]);

interface VerificationOutcome {
  message: string;
  hasLoginButton?: boolean;
  offersMail?: boolean;
  leadsToLogin?: boolean;
}

export const verificationOutcome = ({ status, errorList }: SignUpState): VerificationOutcome => {
  if (status === 'CONFIRM_USER_SUCCESS')
    return { message: 'Account is already verified, please log on.', hasLoginButton: true };
  if (status !== 'ERROR') return { message: 'Please wait... \nVerification is in progress' };
  const { code = '', message = '' } = errorList && typeof errorList === 'object' ? errorList : {};
  if (worthAnotherMail.has(code)) {
    return { message: code === 'UserLambdaValidationException' ? generalFailure : message, offersMail: true };
  }
  const leadsToLogin = leadingToLogin.has(code);
  return code === 'NotAuthorizedException'
    ? { message: ' Account verified, please log on.', leadsToLogin }
    : { message: " Couldn't verify email, Please try again.", hasLoginButton: true, leadsToLogin };
};
