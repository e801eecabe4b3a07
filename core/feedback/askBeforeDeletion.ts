import { showDialog } from './dialogs';

interface Deletion {
  /** Of the dialog. */
  id: string;
  message: string;
  /** Of what would be deleted: lists may have moved under the finger. */
  name?: string;
  remove: () => void;
  removeTestID?: string;
  cancelTestID?: string;
}

export const askBeforeDeletion = ({ id, message, name, remove, removeTestID, cancelTestID }: Deletion) =>
  showDialog({
    id,
    title: 'Confirmation',
    message: name ? `${message}\n\n${name}` : message,
    buttons: [
      { text: 'Delete', onPress: remove, testID: removeTestID },
      { text: 'Cancel', onPress: () => {}, testID: cancelTestID },
    ],
  });
