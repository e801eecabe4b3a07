// Asks before a log-out, and always when something would be lost.
import type { Dispatch } from 'redux';
import { DIALOG_CONFIRM_LOGOUT, showDialog } from '@/core/feedback/dialogs';

/**
 * Nothing but "Yes" calls leave. "No" has an empty handler, so the user stays signed in.
 */
const askFirst = (dispatch: Dispatch, message: string, leave: () => void): void => {
  dispatch(
    showDialog({
      id: DIALOG_CONFIRM_LOGOUT,
      title: 'Confirm Logout',
      message,
      buttons: [
        { text: 'Yes', onPress: leave, testID: 'SRC/CONFIG/LOGOUT_DIALOG/BTN_YES' },
        { text: 'No', onPress: () => {}, testID: 'SRC/CONFIG/LOGOUT_DIALOG/BTN_NO' },
      ],
    }),
  );
};

export const initLogout = async (
  dispatch: Dispatch,
  readLossWarning: () => Promise<string | undefined>,
  leave: () => void,
  skipConfirm?: boolean,
): Promise<void> => {
  // Read before anything is decided: if this rejects, neither the dialog nor the log-out follows.
  const warning = await readLossWarning();
  console.info('inside initLogout =', warning !== undefined);
  // skipConfirm saves only the plain question. With skipConfirm true and "Photos saved…" as the
  // warning, the dialog still comes up, with that text.
  if (skipConfirm && !warning) leave();
  else askFirst(dispatch, warning ?? 'Are you sure you want to log out?', leave);
};
