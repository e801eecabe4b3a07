import type { Dispatch } from 'redux';
import { DIALOG_MODEM_OTA_ALERT_DISCONNECT, showDialog } from '@/core/feedback/dialogs';
import { ContactSupportActions, type SupportDetails } from '@/core/logging/contactSupport';
import type { StoreAction } from '@/core/reducer';
import { issuePersistContactSupport } from '../messages/messages';

/** Whatever covered the screen needs a moment to go. */
const pauseMs = 100;

export const showModemOTAFailureAlertAndDisconnect = (
  title: string,
  message: string,
  supportDetails: SupportDetails,
  dispatch: Dispatch<StoreAction>,
  onClose: () => void,
  beforeShow?: () => void,
): void => {
  beforeShow?.();
  const contactSupport = () => {
    dispatch(ContactSupportActions.emailSupport(supportDetails));
    onClose();
  };
  const dialog = {
    id: DIALOG_MODEM_OTA_ALERT_DISCONNECT,
    isDismissible: false,
    title,
    message: `${message} \n\n${issuePersistContactSupport}`,
    forceButtonsInColumn: true,
    buttons: [
      { text: 'Contact Support', icon: { type: 'FontAwesome5', name: 'headset' }, onPress: contactSupport },
      { text: 'OK', onPress: onClose },
    ],
  };
  setTimeout(() => dispatch(showDialog(dialog)), pauseMs);
};
