// Asks for the update and leads to the app's page in the store.
import { Platform } from 'react-native';
import { androidStoreURL, iOSStoreURL } from '@/core/config/constants';
import { appManifest } from '@/core/config/manifest';
import { DIALOG_IN_APP_UPDATE, showDialog, type DialogButton } from '@/core/feedback/dialogs';
import { describeError } from '@/core/logging/describeError';
import { canOpenLink, openLink } from '@/core/phone/links';
import { UpdateType } from './updateType';

const storePage = Platform.OS === 'ios' ? iOSStoreURL : androidStoreURL;

async function openStore(): Promise<void> {
  try {
    if (await canOpenLink(storePage)) await openLink(storePage);
  } catch (error) {
    console.error('Error in Linking while opening store URL:', describeError(error));
  }
}

const update: DialogButton = { text: 'Update', onPress: () => void openStore() };
const { name } = appManifest;

export const showUpdateDialog = (type: UpdateType.FORCED | UpdateType.OPTIONAL) =>
  type === UpdateType.FORCED
    ? showDialog({
        id: DIALOG_IN_APP_UPDATE,
        title: `${name} needs an update`,
        message: 'To use this app, update it to the latest version.',
        isDismissible: false,
        buttons: [{ ...update, disableDismissOnPress: true }],
      })
    : showDialog({
        id: DIALOG_IN_APP_UPDATE,
        title: `Update ${name}?`,
        message: `${name} recommends that you update to the latest version.`,
        isDismissible: true,
        buttons: [{ text: 'No, thanks', onPress: () => undefined }, update],
      });
