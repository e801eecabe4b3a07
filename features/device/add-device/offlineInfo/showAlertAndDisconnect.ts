import type { Dispatch } from 'redux';
import { DIALOG_PROV_ALERT_DISCONNECT, showDialog } from '@/core/feedback/dialogs';
import type { StoreAction } from '@/core/reducer';

const pauseMs = 100;

/** Tells why it doesn't go on; the caller drops the link once the user has read it. */
export const showAlertAndDisconnect = (
  dispatch: Dispatch<StoreAction>,
  title: string,
  message: string,
  onPress: () => void,
  onFailed?: () => void,
): void => {
  onFailed?.();
  const buttons = [{ text: 'OK', onPress }];
  setTimeout(
    () => dispatch(showDialog({ id: DIALOG_PROV_ALERT_DISCONNECT, isDismissible: false, title, message, buttons })),
    pauseMs,
  );
};
