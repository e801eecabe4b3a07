// What the log-in screen does with a link that waits in the store.
import { useEffect } from 'react';
import type { Dispatch } from 'redux';
import {
  DL_IN_APP_BROWSER_SIGN_IN_ERROR_REDIRECT,
  DL_IN_APP_BROWSER_SIGN_IN_REDIRECT,
  REDIRECT_ACCEPT_INVITE_URL,
  UL_FORGOT_PASSWORD,
  UL_VERIFY_EMAIL,
} from '@/core/config/constants';
import { AuthService } from '@/core/identity/AuthService';
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { UNIVERSAL_LINKING_NAVIGATION_PROGRESS_PROCESS_ID } from '@/core/feedback/processIds';
import { waitms } from '@/core/api/waitms';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { UniversalLinkingActions } from '../links/actions';
import { showRedirectError, showSSOLoginErrorDialog } from '../provider/showSSOLoginErrorDialog';
import { loginActions } from './actions';

const { resetUniversalLinkingState } = UniversalLinkingActions;

type LoginNavigation = ScreenProps<'Login'>['navigation'];
type LinkedScreen = 'VerificationEmailLink' | 'ResetPasswordContainer';

/** Any app can open our links, so the link alone proves nothing: only a session of the identity client does. */
const finishFederatedSignIn = async (dispatch: Dispatch): Promise<void> => {
  const auth = new AuthService();
  try {
    await auth.getCurrentSession();
    dispatch(loginActions.loginSuccess({}));
  } catch (error) {
    VTBugsnag.notify('The sign-in redirect has led to no session', error);
    showSSOLoginErrorDialog(dispatch);
  }
  dispatch(resetUniversalLinkingState());
};

/** The short wait lets the screen underneath settle, so that the new one slides in over it. */
const openLinkedScreen = async (name: LinkedScreen, navigation: LoginNavigation, dispatch: Dispatch): Promise<void> => {
  dispatch(showProgressFor(UNIVERSAL_LINKING_NAVIGATION_PROGRESS_PROCESS_ID));
  await waitms(1000);
  dispatch(removeProgressFor(UNIVERSAL_LINKING_NAVIGATION_PROGRESS_PROCESS_ID));
  navigation.push(name);
};

export const useSignedOutLinks = (
  navigation: LoginNavigation,
  setLoginInProgress: (inProgress: boolean) => void,
): void => {
  const dispatch = useAppDispatch();
  const link = useAppSelector(state => state.universalLinking);
  const hasInvitationScreen = useAppSelector(state => state.features.auth.acceptInviteScreen.status !== 'INIT');
  const act = useLatestRef(() => {
    const { url } = link;
    if (url.startsWith(DL_IN_APP_BROWSER_SIGN_IN_REDIRECT)) {
      void finishFederatedSignIn(dispatch).then(() => setLoginInProgress(false));
    } else if (url.startsWith(DL_IN_APP_BROWSER_SIGN_IN_ERROR_REDIRECT)) {
      VTBugsnag.notify('Sign in SSO error redirect. universalLinking object =', link.status);
      setLoginInProgress(false);
      void showRedirectError(dispatch, link);
      // If the link stayed in the store, the dialog would come up again with each visit of this screen.
      dispatch(resetUniversalLinkingState());
    } else if (url.includes(UL_VERIFY_EMAIL)) void openLinkedScreen('VerificationEmailLink', navigation, dispatch);
    else if (url.includes(UL_FORGOT_PASSWORD)) void openLinkedScreen('ResetPasswordContainer', navigation, dispatch);
    // The answer belongs to an invitation, but the phone has ended the app meanwhile and no invitation waits for it. If
    // it stayed in the store, it would block the next sign-in at a provider.
    else if (url.startsWith(REDIRECT_ACCEPT_INVITE_URL) && !hasInvitationScreen) dispatch(resetUniversalLinkingState());
  });
  useEffect(() => {
    if (link.status === 'SUCCESS') act.current();
  }, [link.status, act]);
};
