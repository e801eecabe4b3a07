// The invitation's screen against the real store; the actions sent here stand for what the workflows answer.
import { act, fireEvent, screen } from '@testing-library/react-native';
import { settings } from '@/core/config/settings';
import { quieten } from '@/test/quietConsole';
import { renderInApp } from '@/test/render';
import { signInAs } from '@/test/signInAs';
import { toastTexts } from '@/test/toasts';
import { UniversalLinkingActions } from '../links/actions';
import { getQueryVariable } from '../links/query';
import { loginActions } from '../login/actions';
import { AuthProviderActions } from '../provider/actions';
import { noteLookedUpDomain } from '../provider/lookedUpDomain';
import { AcceptInviteHandler } from './AcceptInviteHandler';
import { acceptInviteActions } from './actions';
import { AcceptInviteTestIDs } from './InviteViews';
import { ACCEPT_INVITE_STATUS } from './types';

quieten('debug', 'info', 'warn', 'error');
beforeEach(() => {
  jest.useFakeTimers();
  noteLookedUpDomain('');
});
afterEach(() => jest.useRealTimers());

const linkOf = (query: string) => {
  const url = `${settings.BASE_PATH}acme/auth/invite-accepted?${query}`;
  return UniversalLinkingActions.universalLinkingSuccess({ url, otherInfo: getQueryVariable(url) });
};
const invited = linkOf('email=ada%40acme.test&password=Invite-pass-1');
const passcode = acceptInviteActions.validatePassword('Invite-pass-1');

const draw = (...before: { type: string }[]) => {
  const drawn = renderInApp(<AcceptInviteHandler />, {
    before: [loginActions.currentSessionNotAvailable(), ...before],
  });
  const send = (...actions: { type: string }[]) =>
    act(async () => {
      actions.forEach(drawn.dispatch);
      await jest.advanceTimersByTimeAsync(250);
    });
  const answerLookUp = (provider?: string) => {
    noteLookedUpDomain('ACME.test');
    return send(AuthProviderActions.handleProviderSuccess(provider));
  };
  const sent = (type: string) => drawn.dispatched.filter(action => action.type === type);
  return { ...drawn, send, sent, answerLookUp };
};
const failure = () => screen.queryByText('Failed to accept Invite');
const goBack = () => act(async () => fireEvent.press(screen.getByTestId(AcceptInviteTestIDs.BTN_ACCEPT_INVITE_BACK)));

test.each([
  ['a provider that can not be looked up', invited],
  ['a link without an address', linkOf('role=3')],
])('%s ends in a failure with a way out', async (_, link) => {
  const { send } = draw();
  await send(link);
  await send(AuthProviderActions.handleProviderError('Out of order'));
  expect(failure()).toBeTruthy();
  await goBack();
  expect(failure()).toBeNull();
  expect(screen.queryByText('Processing Invite')).toBeNull();
});

test('a failure on screen does not swallow the next invitation', async () => {
  const { send, sent, answerLookUp } = draw();
  await send(invited);
  await answerLookUp();
  expect(sent(passcode.type)).toEqual([passcode]);
  await send(
    acceptInviteActions.validatePasswordSuccess(ACCEPT_INVITE_STATUS.PASSWORD_VALIDATED),
    loginActions.loginFailure({}),
  );
  expect(failure()).toBeTruthy();

  await send(invited);
  await answerLookUp();
  expect(failure()).toBeNull();
  expect(sent(passcode.type)).toHaveLength(2);
});

test.each([
  loginActions.loginFailure({}),
  loginActions.forgotPasswordCodeSuccess('ada@acme.test'),
  loginActions.forceNewPassword({ username: 'u1' }),
  loginActions.resendVerificationSuccess(''),
])('an invitation is opened after $type', async earlier => {
  const { send } = draw(earlier);
  await send(invited);
  expect(screen.getByText('Processing Invite')).toBeTruthy();
});

test('a mistyped password on the way keeps the invitation', async () => {
  const { send, sent, answerLookUp } = draw();
  await send(linkOf('email=ada%40acme.test'));
  await answerLookUp();
  await send(loginActions.loginFailure({}));
  const idToken = { jwtToken: 'i', payload: { email: 'Ada@acme.test' } };
  await send(loginActions.loginSuccess({ idToken }));
  expect(sent(acceptInviteActions.acceptInvite.type)).toMatchObject([{ payload: { slug: 'acme' } }]);
});

test('who has just accepted an invitation can go on with the next one, also when a request is lost', async () => {
  const lost = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  signInAs('ada', { email: 'ada@acme.test' });
  const { acceptInviteSuccess, resetAcceptInvite, acceptInvite } = acceptInviteActions;
  const { send, sent, answerLookUp } = draw(loginActions.loginSuccess({}), acceptInviteSuccess(), resetAcceptInvite());
  await send(invited);
  await answerLookUp();
  expect(sent(acceptInvite.type)).toMatchObject([{ payload: { slug: 'acme' } }]);
  lost.mockRestore();
});

test('the provider is opened by a press, once', async () => {
  const { send, sent, answerLookUp } = draw();
  await send(invited);
  await answerLookUp('Sample');
  const { type } = acceptInviteActions.markAcceptInviteInProgress('', '', undefined, undefined, '');
  expect(sent(type)).toEqual([]);
  await act(async () => fireEvent.press(screen.getByText('Proceed')));
  expect(sent(type)).toMatchObject([{ payload: { email: 'ada@acme.test', provider: 'Sample' } }]);
});

test('an invitation that waits for a press gives way to the next link', async () => {
  const { send, answerLookUp, state } = draw();
  await send(invited);
  await answerLookUp('Sample');
  const url = `${settings.BASE_PATH}acme/auth/forgot-password?email=ada%40acme.test`;
  await send(
    UniversalLinkingActions.universalLinkingProgress(),
    UniversalLinkingActions.universalLinkingSuccess({ url, otherInfo: {} }),
  );
  expect(screen.queryByText('Processing Invite')).toBeNull();
  expect(state().universalLinking.url).toBe(url);
});

test('a first password that was typed on the log-in page leads to the invitation that waits, or says where to find it', async () => {
  const challenged = loginActions.forceNewPassword({ username: 'u1', challengeName: 'NEW_PASSWORD_REQUIRED' });
  const { send, answerLookUp, state, dispatched } = draw();
  await send(challenged);
  expect(toastTexts(dispatched)).toEqual([expect.stringContaining('Open the link in your invitation')]);
  await send(linkOf('email=ada%40acme.test'));
  await answerLookUp();
  expect(state().features.auth.acceptInviteScreen.status).toBe('INVISIBLE');
  await send(challenged);
  expect(screen.getByText('Accept Veltrane Cloud Portal Invitation')).toBeTruthy();
});
