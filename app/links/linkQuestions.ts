// A link may need somebody else signed in, or nobody: then the user decides.
import type { Dispatch } from 'redux';
import { DIALOG_ALERT_UNIVERSAL_LINKING, showDialog } from '@/core/feedback/dialogs';
import { logoutRef } from '@/core/identity/logoutRef';
import { UniversalLinkingActions } from '@/features/auth/links/actions';

type LinkPurpose = 'Accept Invite' | 'Email Verification' | 'Password Reset';

/** Asks whether to log out for the link. The link stays in the store meanwhile, and the sign-in screens act on it. */
const ask = (dispatch: Dispatch, message: string): void => {
  dispatch(
    showDialog({
      id: DIALOG_ALERT_UNIVERSAL_LINKING,
      title: 'Confirmation',
      message,
      buttons: [
        { text: 'Yes', onPress: () => void logoutRef.current?.initLogout(true) },
        { text: 'Cancel', onPress: () => dispatch(UniversalLinkingActions.resetUniversalLinkingState()) },
      ],
    }),
  );
};

export const anotherUserLoggedInAlert = (dispatch: Dispatch, purpose: LinkPurpose): void =>
  ask(dispatch, `Another user is already logged in. Do you wish to logout and continue ${purpose}?`);

export const showSameUserLogoutToContinue = (dispatch: Dispatch): void =>
  ask(dispatch, 'The user is already logged in. Do you wish to logout and continue Password Reset');
