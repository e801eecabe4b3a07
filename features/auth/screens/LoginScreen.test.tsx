import { act, screen } from '@testing-library/react-native';
import type { StoreAction } from '@/core/reducer';
import { quieten } from '@/test/quietConsole';
import { renderInApp } from '@/test/render';
import { EmailFormTestIDs, PasswordFormTestIDs } from '../components/testIds';
import { AcceptInviteScreenActions } from '../invite/actions';
import { UniversalLinkingActions } from '../links/actions';
import { loginActions } from '../login/actions';
import { AuthProviderActions } from '../provider/actions';
import { LoginScreen } from './LoginScreen';

const mockSession = jest.fn();
jest.mock('@/core/identity/session', () => ({
  ...jest.requireActual('@/core/identity/session'),
  getCurrentSession: () => mockSession(),
}));

jest.mock('@/core/identity/hostedSignIn', () => ({
  ...jest.requireActual('@/core/identity/hostedSignIn'),
  openHostedSignIn: jest.fn(),
}));

quieten('debug', 'info', 'warn', 'error');
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const navigation = { push: jest.fn() };
const draw = async (...before: StoreAction[]) => {
  const drawn = renderInApp(<LoginScreen navigation={navigation as never} route={{} as never} />, { before });
  await act(() => jest.advanceTimersByTimeAsync(1000));
  return drawn;
};
const link = (url: string, otherInfo = {}) => UniversalLinkingActions.universalLinkingSuccess({ url, otherInfo });
const forgotten = UniversalLinkingActions.resetUniversalLinkingState();
const signInLink = link('zidurudevadedidiruv://amplify_oauth_signin?code=1&state=2');

test('drawn anew in the password step, it still knows whose password it asks for', async () => {
  await draw(loginActions.setUserEmail('ada@acme.test'), AuthProviderActions.handleProviderSuccess());
  expect(screen.getByTestId(PasswordFormTestIDs.USER_EMAIL)).toHaveTextContent('ada@acme.test');
});

test('the back key leaves the password step, unless an invitation covers it', async () => {
  const { dispatch } = await draw(
    loginActions.setUserEmail('ada@acme.test'),
    AuthProviderActions.handleProviderSuccess(),
  );
  const pressBack = () => act(() => void (globalThis as unknown as { phoneBack: () => boolean }).phoneBack());
  act(() => dispatch(AcceptInviteScreenActions.setVisible()));
  pressBack();
  expect(screen.getByTestId(PasswordFormTestIDs.INPUT_PASSWORD)).toBeTruthy();
  act(() => dispatch(AcceptInviteScreenActions.reset()));
  pressBack();
  expect(screen.getByTestId(EmailFormTestIDs.INPUT_EMAIL)).toBeTruthy();
});

test('a sign-in link counts only with a session behind it', async () => {
  mockSession.mockRejectedValueOnce(new Error('No current user'));
  const foreign = await draw(signInLink);
  expect(foreign.dispatched).toMatchObject([{ payload: { title: 'Authentication Failed' } }, forgotten]);

  mockSession.mockResolvedValue({});
  const own = await draw(signInLink);
  expect(own.dispatched).toMatchObject([loginActions.loginSuccess({}), forgotten]);
});

test('an alarm link waits until its user has signed in at a provider', async () => {
  const alarms = link('http://x.test/acme/app/alarms?severity=1');
  const { dispatch, state } = await draw(alarms, AuthProviderActions.handleProviderSuccess('Sample'));
  act(() => dispatch(UniversalLinkingActions.universalLinkingProgress()));
  await act(async () => dispatch(signInLink));
  expect(state().features.auth.login.status).toBe('LOGGED_IN');
  expect(state().universalLinking.url).toBe(alarms.payload.url);
});

test.each([
  ['http://x.test/acme/auth/verify-email?code=1', 'VerificationEmailLink'],
  ['http://x.test/acme/auth/forgot-password?code=1', 'ResetPasswordContainer'],
])('%s opens %s and stays for it', async (url, name) => {
  const { dispatched } = await draw(link(url));
  expect(navigation.push).toHaveBeenLastCalledWith(name);
  expect(dispatched).not.toContainEqual(forgotten);
});

test('the answer to an invitation that nobody remembers is forgotten', async () => {
  const { dispatched } = await draw(link('zidurudevadedidiruv://amplify_oauth_accept_invite?code=1&state=2'));
  expect(dispatched).toEqual([forgotten]);
});
