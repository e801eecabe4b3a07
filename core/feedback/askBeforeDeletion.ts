import { type DialogRecord, showDialog } from './dialogs';

interface Deletion {
  /** Of the dialog. */
  id: string;
  message: string;
  /** Of what would be deleted: lists may have moved under the finger. */
  name?: string;
  remove: () => void;
  isStillMeant?: DialogRecord['isStillMeant'];
  removeTestID?: string;
  cancelTestID?: string;
}

export const askBeforeDeletion = (deletion: Deletion) => {
  const { id, message, name, remove, isStillMeant, removeTestID, cancelTestID } = deletion;
  return showDialog({
    id,
    title: 'Confirmation',
    message: name ? `${message}\n\n${name}` : message,
    isStillMeant,
    buttons: [
      { text: 'Delete', onPress: remove, testID: removeTestID },
      { text: 'Cancel', onPress: () => {}, testID: cancelTestID },
    ],
  });
};
