// Says that captures of another account wait on this phone, since only that account can send them.
import type { Dispatch } from 'redux';
import { keyOtherCapturesToldTo } from '@/core/config/storageKeys';
import { DIALOG_FOREIGN_CAPTURES, showDialog } from '@/core/feedback/dialogs';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { keyValue } from '@/core/phone/keyValue';
import { ownAccount } from '@/framework/offline/account';
import { doOthersWait } from '@/framework/offline/otherAccounts';

const notice = () =>
  showDialog({
    id: DIALOG_FOREIGN_CAPTURES,
    title: 'Pending uploads of another account',
    message:
      'Photos or data that another account saved on this phone are still to be uploaded. ' +
      'They are kept, and go as soon as that account logs in here again.',
    buttons: [{ text: 'Ok', onPress: () => undefined }],
  });

/** Once for each stay: who is told again and again stops reading. */
export const tellOfOthers = async (dispatch: Dispatch): Promise<void> => {
  try {
    const account = await ownAccount();
    if ((await keyValue.getItem(keyOtherCapturesToldTo)) === account) return;
    if (await doOthersWait()) dispatch(notice());
    await keyValue.setItem(keyOtherCapturesToldTo, account);
  } catch (error) {
    VTBugsnag.notify('Nobody knows whether captures of other accounts wait on the phone', error);
  }
};
