/*
 * Tests how the listeners armed by handleAuthServiceErrorNativeEvents answer a closed or absent
 * browser. Each case arms them, emits an event on the real nativeEventEmitter and reads the
 * outcome from two mocks, the store's dispatch and the callback that ends the log-in progress.
 * Event, mode and redirect address together decide whether there is an answer.
 */
import { REDIRECT_ACCEPT_INVITE_URL, REDIRECT_SIGN_IN_URL } from '@/core/config/constants';
import {
  eventInAppBrowserCancelled,
  eventWebBrowserNoMatchingActivity,
  nativeEventEmitter,
} from '@/core/config/events';
import { handleAuthServiceErrorNativeEvents } from './handleAuthServiceErrorNativeEvents';

const setLoginInProgress = jest.fn();
const dispatch = jest.fn();
// Clears the recorded calls only; listeners left on the shared emitter go when the next test arms
// its own.
beforeEach(() => jest.clearAllMocks());

const cancelled = eventInAppBrowserCancelled;
const noBrowser = eventWebBrowserNoMatchingActivity;
const toast = (title: string) => ({ notification: { title, message: 'User sign in was cancelled' } });
const dialog = { payload: { id: 'WEBVIEW_WARN', title: 'Unable to open browser for login' } };
const failedInvitation = { type: 'FEATURES/AUTH/LOGIN/ACCEPT_INVITE_FAILURE', payload: 7 };

test.each([
  ['login', cancelled, REDIRECT_SIGN_IN_URL, [toast('Login Failed')], 1],
  ['login', cancelled, REDIRECT_ACCEPT_INVITE_URL, [], 0],
  ['login', noBrowser, REDIRECT_SIGN_IN_URL, [dialog], 1],
  ['accept_invite', cancelled, REDIRECT_ACCEPT_INVITE_URL, [toast('Unable to Accept Invite'), failedInvitation], 0],
  ['accept_invite', cancelled, REDIRECT_SIGN_IN_URL, [], 0],
  ['accept_invite', noBrowser, REDIRECT_ACCEPT_INVITE_URL, [dialog, failedInvitation], 0],
] as const)('in mode %s, %s of %s is answered once', (mode, event, redirectUrl, answers, ends) => {
  handleAuthServiceErrorNativeEvents(mode, dispatch, mode === 'login' ? setLoginInProgress : undefined);
  nativeEventEmitter.emit(event, { redirectUrl });
  // The repeated event must find no listener, since the first one used it up.
  nativeEventEmitter.emit(event, { redirectUrl });
  // The array must match in length as well, so a second answer would fail here.
  expect(dispatch.mock.calls.flat()).toMatchObject(answers);
  expect(setLoginInProgress).toHaveBeenCalledTimes(ends);
});

test('a second attempt is not answered twice', () => {
  handleAuthServiceErrorNativeEvents('login', dispatch, setLoginInProgress);
  handleAuthServiceErrorNativeEvents('login', dispatch, setLoginInProgress);
  nativeEventEmitter.emit(cancelled, { redirectUrl: REDIRECT_SIGN_IN_URL });
  expect(dispatch).toHaveBeenCalledTimes(1);
});
