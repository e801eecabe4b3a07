/*
 * Runs the log-in sagas together with the real reducer against a mocked identity client. A test
 * sets what the client answers, sends an action, and checks both the actions that the sagas put
 * and the state that results. Besides the password sign-in it covers the check of a stored
 * session, the retries after a passing failure, and the log-out.
 */
import type { IdentityUser } from '@/core/identity/types';
import { quieten } from '@/test/quietConsole';
import { toastTexts } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { loginActions } from './actions';
import { loginReducer } from './reducer';
import { loginSagas } from './saga';

/**
 * One set of mocks for all tests. clearAllMocks forgets their calls but keeps their answers, so a
 * lasting mockResolvedValue reaches into later tests, which therefore set their own answers.
 */
const auth = {
  signIn: jest.fn<Promise<IdentityUser>, [unknown]>(),
  setupMFA: jest.fn(async () => ({})),
  attachIoTPolicies: jest.fn(async () => undefined),
  attachMissingIoTPolicies: jest.fn(async () => undefined),
  revokeEndedSessions: jest.fn(async () => undefined),
  signOutCurrentUser: jest.fn(async () => undefined),
  resumeStay: jest.fn(async () => undefined),
  getCurrentSession: jest.fn(),
  getCurrentUserInfo: jest.fn(),
};
jest.mock('@/core/identity/AuthService', () => ({
  AuthService: class {
    /**
     * An object returned from a constructor replaces the new instance. Every AuthService that a
     * saga creates thus reads from the one auth object, and a name missing there is undefined.
     */
    constructor() {
      return new Proxy({}, { get: (_, name) => auth[name as keyof typeof auth] });
    }
  },
}));

// The sagas log refusals and challenges to the console, which would clutter the test output.
quieten('info', 'warn', 'error');
beforeEach(() => jest.clearAllMocks());

const start = () => startWorkflow(loginSagas, { reducer: loginReducer });
const password = 'Sample-pass-1';
/**
 * Matches by type alone. authUserSaga puts this action last, whatever the outcome, so it closes
 * each list of a sign-in below.
 */
const progressOff = expect.objectContaining({ type: 'FRAMEWORK/PROGRESS_BAR/REMOVE_PROGRESS_BAR_FOR' });
const toast = (message: string) =>
  expect.objectContaining({ notification: expect.objectContaining({ title: 'Error', message }) });

test('a user without a challenge is signed in with his tokens', async () => {
  const tokens = {
    idToken: { jwtToken: 'i', payload: {} },
    accessToken: { jwtToken: 'a', payload: {} },
    refreshToken: { token: 'r' },
  };
  auth.signIn.mockResolvedValue({ username: 'u1', signInUserSession: tokens });
  const flow = start();
  flow.send(loginActions.login({ email: 'a@acme.test', password }));
  // The nested signInUserSession must come out flattened, with the tokens right beside the
  // username.
  expect(await flow.actions()).toEqual([loginActions.loginSuccess({ username: 'u1', ...tokens }), progressOff]);
  expect(flow.state).toMatchObject({ status: 'LOGGED_IN', session: { username: 'u1' } });
});

test('a user who must set a new password waits in the store as the same object', async () => {
  const user: IdentityUser = { username: 'u1', challengeName: 'NEW_PASSWORD_REQUIRED' };
  auth.signIn.mockResolvedValue(user);
  const flow = start();
  flow.send(loginActions.login({ email: 'a@acme.test', password }));
  await flow.actions();
  expect(flow.state.status).toBe('RESET_PASSWORD_REQUIRED');
  // toBe compares identity, so a copy with equal fields would fail.
  expect(flow.state.session).toBe(user);
});

test.each(['SMS_MFA', 'SOFTWARE_TOKEN_MFA', 'MFA_SETUP'] as const)(
  '%s ends the attempt without a result',
  async challengeName => {
    auth.signIn.mockResolvedValue({ username: 'u1', challengeName });
    const flow = start();
    flow.send(loginActions.login({ email: 'a@acme.test', password }));
    expect(await flow.actions()).toEqual([progressOff]);
    // No result action follows the log-in action, so the status is still the initial one.
    expect(flow.state.status).toBe('UNKNOWN');
    expect(auth.setupMFA).toHaveBeenCalledTimes(challengeName === 'MFA_SETUP' ? 1 : 0);
  },
);

// NotAuthorizedException and a missing code have no wording of their own and share the one for a
// wrong password. NetworkError must not, since nobody has judged the password then.
test.each([
  ['UserNotConfirmedException', 'Account is not verified, click Resend Verification'],
  ['PasswordResetRequiredException', 'Password Reset is yet '],
  ['NotAuthorizedException', 'Email address or password is incorrect'],
  ['UserNotFoundException', 'User does not exist'],
  [undefined, 'Email address or password is incorrect'],
  ['NetworkError', 'The sign-in service could not be reached. Check your network connection and try again.'],
])('%s is worded as "%s"', async (code, message) => {
  auth.signIn.mockRejectedValue({ code });
  const flow = start();
  flow.send(loginActions.login({ email: 'a@acme.test', password }));
  expect(await flow.actions()).toEqual([toast(message), loginActions.loginFailure({ code }), progressOff]);
  expect(flow.state).toMatchObject({ status: 'ERROR', messages: [{ errorCode: code }] });
});

test('the second of two quick presses fails silently', async () => {
  const error = { code: 'PendingSignIn', message: 'Pending sign-in attempt already in progress' };
  // One press is enough here, because the mock already answers like a client that has an attempt
  // under way. The text in message, not the code, is what suppresses the toast.
  auth.signIn.mockRejectedValue(error);
  const flow = start();
  flow.send(loginActions.login({ email: 'a@acme.test', password }));
  expect(await flow.actions()).toEqual([loginActions.loginFailure(error), progressOff]);
});

test('the stored session comes with the attributes of its user, or not at all', async () => {
  auth.getCurrentSession.mockResolvedValue({ idToken: { payload: { email: 'a@acme.test' } } });
  // The attributes are spread over the session, so given_name ends up next to idToken.
  auth.getCurrentUserInfo.mockResolvedValueOnce({ attributes: { given_name: 'Ada' } });
  const flow = start();
  flow.send(loginActions.checkCurrentSession());
  await flow.actions();
  expect(flow.state).toMatchObject({
    status: 'LOGGED_IN',
    session: { idToken: { payload: { email: 'a@acme.test' } }, given_name: 'Ada' },
  });

  // The session itself still resolves and only the attributes fail, yet the whole read counts as
  // failed. The error has no code, so no toast about an ended session joins the single action.
  auth.getCurrentUserInfo.mockRejectedValueOnce(new Error('offline'));
  flow.send(loginActions.checkCurrentSession());
  expect(await flow.actions()).toEqual([loginActions.currentSessionNotAvailable()]);
  expect(flow.state).toMatchObject({ status: 'NOT_LOGGED_IN', session: null });
});

test.each(['NetworkError', 'InternalErrorException'])(
  'a pool that judges nothing (%s) leaves the stored session, and is asked again by itself',
  async code => {
    auth.getCurrentSession.mockRejectedValueOnce(Object.assign(new Error(), { code })).mockResolvedValueOnce({});
    // One answer suffices, since the first attempt already fails at getCurrentSession and never
    // gets this far. The missing attributes add nothing when spread.
    auth.getCurrentUserInfo.mockResolvedValueOnce({});
    const flow = start();
    flow.send(loginActions.checkCurrentSession());
    await flow.actions();
    expect(flow.state.status).toBe('POOL_UNREACHABLE');
    // No further action is sent, so the second attempt has to come from untilDone within this
    // time.
    await flow.pass(5000);
    await flow.actions();
    expect(flow.state.status).toBe('LOGGED_IN');
  },
);

const { loginSuccess, currentSessionAvailable, currentSessionNotAvailable, logoutSucceed } = loginActions;
const passing = Object.assign(new Error(), { code: 'NetworkError' });

// Each row names the client method that a moment must reach. Other methods may run too, as
// currentSessionAvailable also starts the revocation, but only the named one is counted.
test.each([
  ['live values are allowed after a sign-in', 'attachIoTPolicies', loginSuccess({})],
  ['live values are allowed after a start', 'attachMissingIoTPolicies', currentSessionAvailable({})],
  ['ended sessions are told of after a log-out', 'revokeEndedSessions', logoutSucceed()],
  ['ended sessions are told of after a start', 'revokeEndedSessions', currentSessionNotAvailable()],
] as const)('%s, also when the cloud stumbles at first', async (_, step, moment) => {
  // Two failures, then the default answer: 2 + 1 makes the 3 calls expected below. A fourth call
  // after the success would fail the test too.
  auth[step].mockRejectedValueOnce(passing).mockRejectedValueOnce(passing);
  const flow = start();
  flow.send(moment);
  await flow.pass(60_000);
  expect(auth[step]).toHaveBeenCalledTimes(3);
});

// The code NotAuthorizedException is what brings the toast; other final failures lead to the same
// status silently.
test('whoever finds himself signed out at the start reads why', async () => {
  auth.getCurrentSession.mockRejectedValueOnce(Object.assign(new Error('Expired'), { code: 'NotAuthorizedException' }));
  const flow = start();
  flow.send(loginActions.checkCurrentSession());
  expect(toastTexts(await flow.actions())).toEqual(['Your session has ended. Please log in again.']);
  expect(flow.state.status).toBe('NOT_LOGGED_IN');
});

test('a sign-out that fails at the identity client still ends, and the next one runs', async () => {
  auth.signOutCurrentUser.mockRejectedValueOnce(new Error('no storage'));
  const flow = start();
  // Only the first round fails. The second shows that the error did not end the watcher for
  // log-outs.
  for (let time = 0; time < 2; time += 1) {
    flow.send(loginActions.logout(true));
    expect(await flow.actions()).toEqual([loginActions.logoutSucceed()]);
  }
  expect(flow.state.status).toBe('LOGGED_OUT');
});
