import { showDialog } from './dialogs';

interface Deletion {
  /** Of the dialog. */
  id: string;
  message: string;
  remove: () => void;
  removeTestID?: string;
  cancelTestID?: string;
}

export const askBeforeDeletion = ({ id, message, remove, removeTestID, cancelTestID }: Deletion) =>
  showDialog({
    id,
    title: 'Confirmation',
    message,
    buttons: [
      { text: 'Delete', onPress: remove, testID: removeTestID },
      { text: 'Cancel', onPress: () => {}, testID: cancelTestID },
    ],
  });
