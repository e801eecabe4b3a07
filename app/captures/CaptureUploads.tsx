// Sends what waits on the phone, once it is clear that it belongs to the signed-in account.
import { useEffect, useState } from 'react';
import { DIALOG_FOREIGN_CAPTURES, showDialog } from '@/core/feedback/dialogs';
import { logoutRef } from '@/core/identity/logoutRef';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { useAppDispatch } from '@/core/store';
import { OfflineDataUploadHandler } from '@/features/device/field-capture/views';
import { claimCaptures, replaceCaptures } from './owner';

const question = (deleteThem: () => void) =>
  showDialog({
    id: DIALOG_FOREIGN_CAPTURES,
    title: 'Pending uploads of another account',
    message:
      'Photos or data that another account saved in offline are still pending to be uploaded. ' +
      'Log in with that account to upload them. Do you want to delete them and continue?',
    isDismissible: false,
    buttons: [
      { text: 'Delete', onPress: deleteThem },
      { text: 'Log out', onPress: () => logoutRef.current?.leave() },
    ],
  });

const report = (error: unknown) => VTBugsnag.notify('Nobody knows whose captures wait on the phone', error);

export const CaptureUploads = () => {
  const dispatch = useAppDispatch();
  const [areOurs, setAreOurs] = useState(false);
  useEffect(() => {
    const take = () => void replaceCaptures().then(() => setAreOurs(true), report);
    claimCaptures().then(isClaimed => (isClaimed ? setAreOurs(true) : void dispatch(question(take))), report);
  }, [dispatch]);
  return areOurs ? <OfflineDataUploadHandler /> : null;
};
