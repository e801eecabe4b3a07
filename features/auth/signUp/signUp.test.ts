/*
 * Runs the sign-up sagas together with their reducers: an action is sent in, then the toasts, the
 * action types and the resulting state are checked. The account functions are replaced by the
 * mocks in pool and the device endpoint by fakeCloud, so each test sets the answer it needs. For
 * confirmations the final state is also passed through verificationOutcome, which ties the code of
 * a refusal to what the screen shows.
 */
import { IdentityError } from '@/core/identity/identityError';
import type { StoreAction } from '@/core/reducer';
import { fakeCloud } from '@/test/fakeCloud';
import { quieten } from '@/test/quietConsole';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { loginActions } from '../login/actions';
import { RegisterActions, verificationEmailAction, VerificationActions } from './actions';
import { registerReducer, verificationEmailReducer, verificationReducer } from './reducer';
import { resendVerificationLink, verificationSagas } from './mailLink';
import { registerSagas } from './signUp';
import { watchVerificationEmailSaga } from './verificationEmail';
import { VERIFICATION_EMAIL_STATUS } from './types';
import { verificationOutcome } from './verificationOutcome';

/**
 * The wrappers below look pool up when they are called, not when the mock factory runs. This
 * matters because jest moves jest.mock calls above the imports, where pool has no value yet.
 */
const pool = { signUp: jest.fn(), confirmSignUp: jest.fn(), resendSignUpCode: jest.fn() };
jest.mock('@/core/identity/account', () => ({
  signUp: (...args: unknown[]) => pool.signUp(...args),
  confirmSignUp: (...args: unknown[]) => pool.confirmSignUp(...args),
  resendSignUpCode: (...args: unknown[]) => pool.resendSignUpCode(...args),
}));

quieten('debug', 'info', 'warn', 'error');
// Resetting drops the prepared answers as well as the recorded calls, so a rejection set in one
// test does not reach the next. A mock left alone then returns undefined.
beforeEach(() => jest.resetAllMocks());

const names = (actions: StoreAction[]) => actions.map(({ type }) => type);
/**
 * A recognisable text: where it turns up in an expectation, the message of the pool was passed
 * through, and elsewhere the app's own wording replaced it.
 */
const said = 'What the pool says';

// Each row lists only the fields that matter, since toMatchObject ignores the others.
// ExpiredCodeException keeps the pool's message, whereas UserLambdaValidationException swaps it
// for a general one, and both offer a new mail. SomethingElse covers a code that is in neither
// set: it gets a login button but does not lead to the login.
test.each<[string, Partial<ReturnType<typeof verificationOutcome>>]>([
  ['NotAuthorizedException', { message: ' Account verified, please log on.', leadsToLogin: true }],
  ['ExpiredCodeException', { message: said, offersMail: true }],
  ['UnexpectedLambdaException', { message: said, offersMail: true }],
  ['UserLambdaValidationException', { message: "Couldn't verify the Email. Please try again.", offersMail: true }],
  [
    'CodeMismatchException',
    { message: " Couldn't verify email, Please try again.", hasLoginButton: true, leadsToLogin: true },
  ],
  ['LimitExceededException', { hasLoginButton: true, leadsToLogin: true }],
  ['SomethingElse', { hasLoginButton: true, leadsToLogin: false }],
])('a confirmation refused with %s', async (code, outcome) => {
  pool.confirmSignUp.mockRejectedValue(new IdentityError(code, said));
  const flow = startWorkflow(registerSagas, { reducer: registerReducer });
  flow.send(RegisterActions.onConfirmUser({ email: 'ada@acme.test', code: '12' }));
  const actions = await flow.actions();
  // The toast repeats the pool's message for every code, even where the outcome checked below
  // words it differently.
  expect(toastTexts(actions)).toEqual([said]);
  // The link must not be acted on again.
  expect(names(actions)).toContain('FEATURES/UNIVERSAL-LINKING/CREATE/FAILURE');
  expect(verificationOutcome(flow.state)).toMatchObject(outcome);
});

test('a confirmed sign-up is done with its link', async () => {
  pool.confirmSignUp.mockResolvedValue({});
  const flow = startWorkflow(registerSagas, { reducer: registerReducer });
  flow.send(RegisterActions.onConfirmUser({ email: 'ada@acme.test', code: '12' }));
  // This is checked before anything is awaited: the reducer has already set CONFIRM_USER_PROGRESS,
  // while the mocked answer has not been handled yet.
  expect(verificationOutcome(flow.state).message).toContain('Verification is in progress');
  const actions = await flow.actions();
  // The payload is one object, but the account function has to receive the email and the code as
  // two arguments in this order.
  expect(pool.confirmSignUp).toHaveBeenCalledWith('ada@acme.test', '12');
  expect(toastTexts(actions)).toEqual(['User Verification Successful']);
  expect(names(actions)).toContain('FEATURES/UNIVERSAL-LINKING/CREATE/RESET');
  expect(verificationOutcome(flow.state)).toMatchObject({
    message: 'Account is already verified, please log on.',
    hasLoginButton: true,
  });
});

/**
 * Only the refused sign-ups use this form. Their result comes from the mocked rejection, not from
 * these values.
 */
const form = {
  email: 'ada@acme.test',
  password: 'Sample-pass-1',
  givenName: 'Ada',
  familyName: 'A',
  country_code: 'DE',
  org_name: 'Acme',
  slug: 'acme',
};

// The first code is reworded by the app, the second shows that other refusals keep the pool's
// message.
test.each([
  ['UsernameExistsException', 'Already registered. Sign in to continue, or select forgot password to recover account'],
  ['InvalidPasswordException', said],
])('a sign-up refused with %s reads "%s"', async (code, text) => {
  pool.signUp.mockRejectedValue(new IdentityError(code, said));
  const flow = startWorkflow(registerSagas, { reducer: registerReducer });
  flow.send(RegisterActions.register(form));
  expect(toastTexts(await flow.actions())).toEqual([text]);
  // After a refused sign-up errorList is the plain text, not an object with a code as after a
  // refused confirmation.
  expect(flow.state).toMatchObject({ error: true, isLoading: false, errorList: text });
});

test.each([
  [true, 'Verification email sent successfully', 'FEATURES/AUTH/RESEND_VERIFICATION_LINK_SUCCESS'],
  [false, 'Verification mail could not be sent', 'FEATURES/AUTH/RESEND_VERIFICATION_LINK_FAILED'],
])('another mail is asked for; sent: %s', async (isSent, text, type) => {
  // In the sent case the mock stays as beforeEach left it and returns undefined, which counts as
  // sent.
  if (!isSent) pool.resendSignUpCode.mockRejectedValue(new Error(said));
  // The worker is run directly with a ready-made action. No reducer is given, so only the actions
  // it puts can be checked.
  const flow = startWorkflow(() => resendVerificationLink(loginActions.resendVerificationLink('ada@acme.test')));
  const actions = await flow.actions();
  expect(toastTexts(actions)).toEqual([text]);
  expect(names(actions)).toContain(type);
});

test('a link that could not be mailed is noted', async () => {
  pool.resendSignUpCode.mockRejectedValueOnce(new Error(said));
  const flow = startWorkflow(verificationSagas, { reducer: verificationReducer });
  flow.send(VerificationActions.sendLink('ada@acme.test'));
  expect(toastTexts(await flow.actions())).toEqual(['Unable to mail verification link']);
  // toMatchObject compares array lengths, so this also proves that exactly one message was stored.
  // Its text is left open.
  expect(flow.state).toMatchObject({ isLinkSent: false, isLoading: false, messages: [{ type: 'ERROR' }] });
});

test.each([
  [200, VERIFICATION_EMAIL_STATUS.READY, 'Verification Email Link ...'],
  [500, VERIFICATION_EMAIL_STATUS.ERROR, 'Error while sending the verification email: Broken. Please try again.'],
])('a verification mail of a device answered with %d', async (status, result, text) => {
  // Both rows answer with the same body. 'Broken' reaches the toast only with status 500, as the
  // success toast has a fixed text.
  fakeCloud.answers('POST orgs/acme/devices/7/actions', { message: 'Broken' }, status);
  const flow = startWorkflow(watchVerificationEmailSaga, { reducer: verificationEmailReducer });
  // The numeric device_id 7 and the slug make up the path that fakeCloud was told to answer above.
  flow.send(verificationEmailAction.verifyEmailLink({ slug: 'acme', device_id: 7, params: { a: 1 } }));
  expect(toastTexts(await flow.actions())).toEqual([text]);
  expect(flow.state.status).toBe(result);
});
