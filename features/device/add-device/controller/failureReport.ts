// Every failed set-up ends here: its log goes to support, and the installer may write to them.
import { channel } from 'redux-saga';
import { call, put, take } from 'typed-redux-saga';
import { waitms } from '@/core/api/waitms';
import { DIALOG_PROV_ALERT_DISCONNECT, showDialog } from '@/core/feedback/dialogs';
import { AutoLoggerActions, AutoLogPurpose } from '@/core/logging/autoLogger';
import { ContactSupportActions, type SupportDetails } from '@/core/logging/contactSupport';
import { describeError } from '@/core/logging/describeError';
import { selectState } from '@/core/store';
import { getSelfEmailId } from '@/core/identity/ownEmail';
import { selectSelectedOrg } from '@/features/organisation/public';
import { ConnectionManagerActions } from '@/framework/ble/public';
import { issuePersistContactSupport } from '../messages/messages';
import { selectController } from '../selectors';
import { ProvisionMasterControllerActions as actions } from './actions';

/**
 * A failed read is logged and swallowed here, so that a missing address never keeps the report
 * from going out.
 */
const readOwnEmail = async (): Promise<string> => {
  try {
    return (await getSelfEmailId()) ?? '';
  } catch (error) {
    console.error('Error in reading user email: ', JSON.stringify(describeError(error)));
    return '';
  }
};

function* collectDetails() {
  const org = yield* selectState(selectSelectedOrg);
  // The ID is made once for each failure, because the log is submitted under it and the mail to
  // support carries the same details. With the slug "acme" at 1700000000000 it is
  // "1700000000000_acme"; without a selected organisation it ends in "__na", with two underscores.
  const details: SupportDetails = {
    orgName: org?.name ?? 'A customer',
    reportID: `${Date.now()}_${org?.slug ?? '_na'}`,
    userLoginEmail: yield* call(readOwnEmail),
  };
  return details;
}

/** Answers whether the installer wants to write to support. */
function* askWhatNext(title: string, message: string) {
  // The buttons' callbacks run outside the saga, so the channel carries the answer in. It exists
  // before the dialog is shown and buffers, so even a very quick press is kept for the take below.
  const pressed = channel<{ isSupportWanted: boolean }>();
  const answer = (isSupportWanted: boolean) => () => pressed.put({ isSupportWanted });
  yield* put(
    showDialog({
      id: DIALOG_PROV_ALERT_DISCONNECT,
      isDismissible: false,
      title,
      message: `${message} \n\n${issuePersistContactSupport}`,
      forceButtonsInColumn: true,
      buttons: [
        { text: 'Contact Support', icon: { type: 'FontAwesome5', name: 'headset' }, onPress: answer(true) },
        { text: 'OK', onPress: answer(false) },
      ],
    }),
  );
  const { isSupportWanted } = yield* take(pressed);
  // Only the first press counts: a closed channel ignores later ones.
  pressed.close();
  return isSupportWanted;
}

export function* showProvFailureAlertAndDisconnect(
  title: string,
  message: string,
  supportDetails: SupportDetails,
  beforeShow?: () => void,
) {
  beforeShow?.();
  yield* call(waitms, 100);
  if (yield* askWhatNext(title, message)) yield* put(ContactSupportActions.emailSupport(supportDetails));
  yield* put(ConnectionManagerActions.disconnectDevice());
  // Keep this last. When the report runs under the controller's watcher, the reset cancels this
  // very saga, and whatever came after it would be lost.
  yield* put(actions.resetProvisionMasterController());
}

export function* reportFailure({
  errorTitle,
  errorMessage,
}: ReturnType<typeof actions.provisionMasterControllerFailure>) {
  const details = yield* collectDetails();
  console.info('Submitting auto logged file for provisioning flow!');
  // Submitted before the dialog opens, so support has the log even if the installer just presses
  // OK.
  yield* put(AutoLoggerActions.submitAutoLoggedFile(AutoLogPurpose.Provisioning, details.reportID));
  // The reducer keeps the serial number through a failure for this read; the reset at the end
  // drops it.
  const { serialNumber } = yield* selectState(selectController);
  // Another sensor than the one in the installer's hand may have been connected.
  const message = serialNumber ? `${errorMessage} \n\nS/N: ${serialNumber}` : errorMessage;
  yield* showProvFailureAlertAndDisconnect(errorTitle, message, details);
}
