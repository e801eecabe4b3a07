// Asks before a log-out, and always when something would be lost that was captured without network.
import type { Dispatch } from 'redux';
import { DIALOG_CONFIRM_LOGOUT, showDialog } from '@/core/feedback/dialogs';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { readWaitingCaptures } from '@/framework/offline/cleanup';

const pendingQuestion = (what: 'Photos' | 'Data') =>
  `${what} saved in offline are still pending to be uploaded, do you still want to logout?`;

/** Nothing when the log-out loses nothing. */
const readWarning = async (isUploading: boolean): Promise<string | undefined> => {
  if (isUploading) return pendingQuestion('Photos');
  try {
    const { hasPhotos, hasOthers } = await readWaitingCaptures();
    if (hasPhotos) return pendingQuestion('Photos');
    return hasOthers ? pendingQuestion('Data') : undefined;
  } catch (error) {
    VTBugsnag.notify('What waits for upload could not be read before the log-out', error);
    return undefined;
  }
};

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
  isUploading: boolean,
  leave: () => void,
  skipConfirm?: boolean,
): Promise<void> => {
  console.info('inside initLogout =', isUploading);
  const warning = await readWarning(isUploading);
  if (skipConfirm && !warning) leave();
  else askFirst(dispatch, warning ?? 'Are you sure you want to log out?', leave);
};
