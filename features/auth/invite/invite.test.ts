// How the invitation's workflow reacts to answers of the organisation service and the user pool, and what the user is
// told.
import { IdentityError } from '@/core/identity/identityError';
import { fakeCloud } from '@/test/fakeCloud';
import { quieten } from '@/test/quietConsole';
import { toastsIn } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { loginReducer } from '../login/reducer';
import { acceptInviteActions as Actions } from './actions';
import { acceptInviteSaga } from './saga';
import { ACCEPT_INVITE_STATUS } from './types';

/**
 * Each test sets what the user pool answers: a session to resolve with, or an IdentityError to
 * reject with.
 */
const completeNewPassword = jest.fn();
const openHostedSignIn = jest.fn();
// The arrow function looks the mock up at the time of the call. Handing over completeNewPassword
// directly would read the constant when the factory runs, which can be before it is initialised.
jest.mock('@/core/identity/signIn', () => ({
  completeNewPassword: (...args: unknown[]) => completeNewPassword(...args),
}));
// No provider's page opens in the tests; the number of calls tells whether the user would have
// been taken there.
jest.mock('@/core/identity/hostedSignIn', () => ({
  openHostedSignIn: () => openHostedSignIn(),
  getOAuthConfig: () => ({}),
}));
// Resolves at once, so that no sign-in here depends on a policy being attached.
jest.mock('@/core/identity/iotPolicy', () => ({ attachIoTPolicy: async () => undefined }));

quieten('info', 'warn', 'error');
// Clears the recorded calls, so that a count of 0 or 1 belongs to one test alone. Answers set with
// mockResolvedValue survive this, hence each test that needs one sets its own.
beforeEach(() => jest.clearAllMocks());

const { PASSWORD_VALIDATED, ALREADY_ACCEPTED, SUCCESS, ERROR } = ACCEPT_INVITE_STATUS;
/**
 * The space in the slug is there to be encoded: the path below has to contain device%20co.
 */
const invitation = { slug: 'device co', subOrgSlugs: ['north', 'south'], role: '3' };
const acceptPath = 'POST orgs/device%20co/users/invite/accept';

/**
 * Runs the saga against the login reducer, so the tests can check the resulting state and not
 * merely the actions sent.
 */
const start = () => startWorkflow(acceptInviteSaga, { reducer: loginReducer });

// Columns: name, the service's answer, its HTTP status, the resulting acceptInviteStatus and the
// toast, undefined meaning none. The accepted row also has user_active set, which shows that
// invite_accepted is looked at first. A blocked user ends in the same status as an accepted
// invitation, and only the toast tells them apart.
test.each([
  ['an open invitation', { user_active: true }, 200, PASSWORD_VALIDATED, undefined],
  [
    'an accepted one',
    { invite_accepted: true, user_active: true },
    200,
    ALREADY_ACCEPTED,
    'Invite has already been accepted',
  ],
  [
    'a blocked user',
    { user_active: false },
    200,
    ALREADY_ACCEPTED,
    'This user is blocked. Please contact Org Administrator',
  ],
  ['an unknown passcode', {}, 404, ERROR, undefined],
])('the passcode of %s', async (_, answer, status, result, message) => {
  // The passcode a&b must arrive as a%26b; a bare ampersand would end the parameter after the a.
  fakeCloud.answers('GET orgs/user-invite?passcode=a%26b', answer, status);
  const flow = start();
  flow.send(Actions.validatePassword('a&b'));
  expect(toastsIn(await flow.actions())).toMatchObject(message ? [{ title: '', message }] : []);
  expect(flow.state.acceptInviteStatus).toBe(result);
});

// An empty answer is a silent success, ROLE-UPDATED is replaced by a sentence, and other words are
// shown as they come. In the 400 row the error code, not the HTTP status, makes the difference
// between ALREADY_ACCEPTED and ERROR.
test.each([
  ['is taken', {}, 200, SUCCESS, undefined],
  [
    'changes the role',
    { message: 'ROLE-UPDATED' },
    200,
    SUCCESS,
    'Invite accepted successfully and your role has been updated',
  ],
  ['comes with a word', { message: 'Welcome' }, 200, SUCCESS, 'Welcome'],
  [
    'was accepted before',
    { err_code: 'ORG-SERVICE__USER-INVITE-ALREADY-ACCEPTED' },
    400,
    ALREADY_ACCEPTED,
    'User invite for email already has been accepted',
  ],
  ['fails', {}, 500, ERROR, 'Failed to accept invite'],
])('an acceptance that %s', async (_, answer, status, result, message) => {
  fakeCloud.answers(acceptPath, answer, status);
  const flow = start();
  flow.send(Actions.acceptInvite(invitation));
  const actions = await flow.actions();
  expect(toastsIn(actions)).toMatchObject(message ? [{ title: '', message }] : []);
  expect(flow.state.acceptInviteStatus).toBe(result);
  // Matching against an array of one also proves that exactly one request went out. The body calls
  // the sub-organisations slugs, not subOrgSlugs.
  expect(fakeCloud.requests()).toMatchObject([
    { service: 'organisation', body: { slugs: ['north', 'south'], role: '3' } },
  ]);
  // The list of organisations is fetched again after a success and left alone after a failure.
  expect(actions.some(({ type }) => type.includes('ORG_LIST') || type.includes('ORGANISATION'))).toBe(
    result === SUCCESS,
  );
});

const newPassword = { ...invitation, user: { username: 'u1' }, email: 'ada@acme.test', newPassword: 'New-password-1' };

test('a new password signs in and accepts', async () => {
  // The answer has no email at its top level, so the one expected in the state below must come
  // from the action's payload.
  completeNewPassword.mockResolvedValue({
    username: 'u1',
    signInUserSession: { idToken: { jwtToken: 'i', payload: {} } },
  });
  fakeCloud.answers(acceptPath, {});
  const flow = start();
  flow.send(Actions.resetPasswordAndAccept(newPassword));
  await flow.actions();
  expect(flow.state).toMatchObject({
    status: 'LOGGED_IN',
    acceptInviteStatus: SUCCESS,
    login: { email: 'ada@acme.test', username: 'u1' },
  });
});

// Both rows reject with the same text, 'Too short', and differ in the code. The first shows the
// text and returns to the form; the second leaves the text out and ends in ERROR.
test.each([
  ['keeps the form and says what is wrong', 'InvalidPasswordException', '. Too short', 'RESET_PASSWORD_REQUIRED'],
  ['ends the invitation once the pool has forgotten the user', 'NotAuthorizedException', '', 'ERROR'],
])('a refused password accepts nothing, and %s', async (_, code, reason, status) => {
  completeNewPassword.mockRejectedValue(new IdentityError(code, 'Too short'));
  const flow = start();
  flow.send(Actions.resetPasswordAndAccept(newPassword));
  expect(toastsIn(await flow.actions())).toMatchObject([{ message: `Failed to reset password${reason}` }]);
  expect(flow.state.status).toBe(status);
  // The refusal comes before the acceptance, so the organisation service must not have been asked
  // anything.
  expect(fakeCloud.requests()).toEqual([]);
});

// The note to the service has to succeed before the provider opens. Without a message from the
// server a general sentence takes its place.
test.each([
  ['noted, then taken to the provider', 200, {}, undefined],
  ['not taken there when the note is refused', 400, { message: 'Too late' }, 'Too late'],
  ['nor when nobody says why', 500, {}, 'Unknown error occurred while accepting user invite. '],
])('a federated user is %s', async (_, status, answer, message) => {
  fakeCloud.answers('POST orgs/device%20co/users/invite/accept-in-progress', answer, status);
  const flow = start();
  flow.send(Actions.markAcceptInviteInProgress('ada@federated.test', invitation.slug, undefined, '3', 'Sample'));
  expect(toastsIn(await flow.actions())).toMatchObject(message ? [{ title: 'Failed to accept invite', message }] : []);
  expect(fakeCloud.requests()).toMatchObject([{ body: { email: 'ada@federated.test', role: '3' } }]);
  expect(openHostedSignIn).toHaveBeenCalledTimes(message ? 0 : 1);
});

// Both rows get the same body, so the first also shows that a message in a successful answer is
// not displayed. A refusal must not sign the user in.
test.each([
  ['accepted', 200, { status: 'LOGGED_IN', acceptInviteStatus: SUCCESS }, undefined],
  ['refused', 400, { status: 'UNKNOWN', acceptInviteStatus: ERROR }, 'Failed to accept invite \nNot invited'],
])('back from the provider the invitation is %s', async (_, status, state, message) => {
  fakeCloud.answers('POST orgs/users/federated/invite/accept', { message: 'Not invited' }, status);
  const flow = start();
  flow.send(Actions.acceptInprogressInvites());
  expect(toastsIn(await flow.actions())).toMatchObject(message ? [{ title: '', message }] : []);
  expect(flow.state).toMatchObject(state);
});
