// Asks before a log-out, and always when photos would be lost.
import type { Dispatch } from 'redux';
import { DIALOG_CONFIRM_LOGOUT, showDialog } from '@/core/feedback/dialogs';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { getPhotos } from '@/framework/offline/offlineData';

type Reason = 'normal' | 'photo_upload_pending';

const questions: Record<Reason, string> = {
  normal: 'Are you sure you want to log out?',
  photo_upload_pending: 'Photos saved in offline are still pending to be uploaded, do you still want to logout?',
};

const hasPendingPhotos = async (): Promise<boolean> => {
  try {
    const devices = await getPhotos({ status: ['INIT', 'BLOB_UPLOAD_FAILURE', 'UNKNOWN_FAILURE'], limit: 1 });
    return devices.length > 0;
  } catch (error) {
    VTBugsnag.notify('Photos that wait for upload could not be read before the log-out', error);
    return false;
  }
};

const askFirst = (dispatch: Dispatch, reason: Reason, leave: () => void): void => {
  dispatch(
    showDialog({
      id: DIALOG_CONFIRM_LOGOUT,
      title: 'Confirm Logout',
      message: questions[reason],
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
  const reason: Reason = isUploading || (await hasPendingPhotos()) ? 'photo_upload_pending' : 'normal';
  if (skipConfirm && reason === 'normal') leave();
  else askFirst(dispatch, reason, leave);
};
