// A link leads away from what is on screen: a question or a sheet that stayed would hide the new place, and its
// answer would reach the new organisation with the numbers of the old one.
import type { Dispatch } from 'redux';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import {
  DIALOG_FOREIGN_CAPTURES,
  DIALOG_IN_APP_UPDATE,
  DIALOG_WEBVIEW_WARN,
  dismissDialog,
  type DialogRecord,
} from '@/core/feedback/dialogs';

/** They are about the app or the account, wherever the user is. */
const staying = new Set([DIALOG_IN_APP_UPDATE, DIALOG_WEBVIEW_WARN, DIALOG_FOREIGN_CAPTURES]);

export const clearTheWay = (dialogs: readonly DialogRecord[], dispatch: Dispatch): void => {
  for (const { id, onDismiss } of dialogs) if (!staying.has(id)) dispatch(dismissDialog({ id, onDismiss }));
  bottomSheetRef.current?.hideBottomSheet();
};
