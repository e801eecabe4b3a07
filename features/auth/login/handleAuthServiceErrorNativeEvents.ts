// What the user reads when the in-app browser was closed, or when the phone has none.
import { Platform } from 'react-native';
import type { Dispatch } from 'redux';
import {
  appStoreAppLink,
  playStoreAppLink,
  REDIRECT_ACCEPT_INVITE_URL,
  REDIRECT_SIGN_IN_URL,
} from '@/core/config/constants';
import {
  eventInAppBrowserCancelled,
  eventWebBrowserNoMatchingActivity,
  nativeEventEmitter,
} from '@/core/config/events';
import { DIALOG_WEBVIEW_WARN, showDialog } from '@/core/feedback/dialogs';
import { TOAST_SSO_AUTH_ERROR } from '@/core/feedback/toastIds';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { openLink } from '@/core/phone/links';
import { acceptInviteActions } from '../invite/actions';
import { ACCEPT_INVITE_STATUS } from '../invite/types';

type Mode = 'login' | 'accept_invite';

/**
 * Ties each mode to the redirect address its events must carry and to the title of its toast.
 */
const modes = {
  login: { redirectUrl: REDIRECT_SIGN_IN_URL, title: 'Login Failed' },
  accept_invite: { redirectUrl: REDIRECT_ACCEPT_INVITE_URL, title: 'Unable to Accept Invite' },
} as const;

const openAppStore = (): void => {
  // The rejection is caught here because openAppStore returns nothing that the button could wait
  // for.
  openLink(Platform.OS === 'android' ? playStoreAppLink : appStoreAppLink).catch((error: unknown) =>
    VTBugsnag.notify('Failed to open App Store to check for web browser app updates:', error),
  );
};

const noBrowserDialog = {
  id: DIALOG_WEBVIEW_WARN,
  title: 'Unable to open browser for login',
  message:
    "Please ensure you have the latest version of your web browser   installed. Visit the app's store page to check for updates.",
  isDismissible: true,
  buttons: [{ text: 'Open App Store', onPress: openAppStore }],
};

/**
 * Removes what earlier attempts left behind: an attempt that ended with its link leaves its listeners, and they would
 * react to the next one.
 */
const removeAuthServiceErrorListeners = (): void => {
  // This takes every listener of the event off the shared emitter, whoever added it, so no other
  // code can keep a lasting one for these two events.
  nativeEventEmitter.removeAllListeners(eventInAppBrowserCancelled);
  nativeEventEmitter.removeAllListeners(eventWebBrowserNoMatchingActivity);
};

/**
 * Arms one listener per event for the coming attempt, so it has to run before the browser opens,
 * as useFederatedSignIn does. Calling it again replaces the earlier pair.
 */
export const handleAuthServiceErrorNativeEvents = (
  mode: Mode,
  dispatch: Dispatch,
  setLoginInProgress?: (inProgress: boolean) => void,
): void => {
  removeAuthServiceErrorListeners();
  // Ends the attempt where its mode keeps the progress: a log-in through the callback, if given,
  // an invitation through its status in the store.
  const fail = (): void => {
    if (mode === 'login') setLoginInProgress?.(false);
    else dispatch(acceptInviteActions.acceptInviteFailure(ACCEPT_INVITE_STATUS.ERROR));
  };
  nativeEventEmitter.addListener(eventInAppBrowserCancelled, ({ redirectUrl }) => {
    // Comes before the address check, so the first event uses up the listener even if it is not
    // answered.
    nativeEventEmitter.removeAllListeners(eventInAppBrowserCancelled);
    // In login mode, a cancellation that carries REDIRECT_ACCEPT_INVITE_URL gets neither toast nor
    // fail.
    if (redirectUrl !== modes[mode].redirectUrl) return;
    dispatch(
      toast({
        title: modes[mode].title,
        message: 'User sign in was cancelled',
        kind: 'error',
        id: TOAST_SSO_AUTH_ERROR,
      }),
    );
    fail();
  });
  nativeEventEmitter.addListener(eventWebBrowserNoMatchingActivity, ({ redirectUrl }) => {
    nativeEventEmitter.removeAllListeners(eventWebBrowserNoMatchingActivity);
    // The sign-in address counts in both modes: accept_invite answers it as well as its own, while
    // login ignores REDIRECT_ACCEPT_INVITE_URL.
    if (redirectUrl !== REDIRECT_SIGN_IN_URL && redirectUrl !== modes[mode].redirectUrl) return;
    dispatch(showDialog(noBrowserDialog));
    fail();
  });
};
