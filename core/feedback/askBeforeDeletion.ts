import type { RootState } from '../store';
import { type DialogRecord, showDialog } from './dialogs';

interface Deletion {
  /** Of the dialog. */
  id: string;
  /** Names what would be deleted below it, unless it does so itself. */
  message: string | ((name: string) => string);
  name: string;
  /** What others call it by now. */
  nameNow: (state: RootState) => string | undefined;
  remove: () => void;
  isStillMeant?: DialogRecord['isStillMeant'];
  removeTestID?: string;
  cancelTestID?: string;
}

export const askBeforeDeletion = (deletion: Deletion) => {
  const { id, message, name, nameNow, remove, isStillMeant, removeTestID, cancelTestID } = deletion;
  const named = (called: string) => (typeof message === 'string' ? `${message}\n\n${called}` : message(called));
  return showDialog({
    id,
    title: 'Confirmation',
    message: named(name),
    messageNow: state => named(nameNow(state) ?? name),
    isStillMeant,
    buttons: [
      { text: 'Delete', onPress: remove, testID: removeTestID },
      { text: 'Cancel', onPress: () => {}, testID: cancelTestID },
    ],
  });
};
