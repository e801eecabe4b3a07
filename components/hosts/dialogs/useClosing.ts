import { useRef } from 'react';
import type { DialogRecord } from '@/core/feedback/dialogs';
import { toast } from '@/core/feedback/toasts';
import { TOAST_TEXT_BEGUN } from '@/core/feedback/toastIds';
import { selectBegunText } from '@/core/feedback/unsavedWork';
import { useAppStore } from '@/core/store';

const warningMs = 4000;

const warning = (text: string) =>
  toast({
    title: 'Not saved yet',
    message: `Close the window once more to discard ${text}.`,
    kind: 'info',
    id: TOAST_TEXT_BEGUN,
    timeoutMs: warningMs,
  });

/**
 * For a press beside the dialog and for the back key. Both also close the keyboard, so that people use them while they
 * write: what was begun goes only with the second one.
 */
export const useClosing = (dialog: DialogRecord | undefined, dismiss: (dialog: DialogRecord) => void) => {
  const store = useAppStore();
  const warned = useRef({ id: '', atMs: 0 });
  return (): void => {
    if (!dialog?.isDismissible) return;
    const text = selectBegunText(store.getState(), dialog.id);
    const isWarned = warned.current.id === dialog.id && Date.now() - warned.current.atMs < warningMs;
    if (!text || isWarned) return dismiss(dialog);
    warned.current = { id: dialog.id, atMs: Date.now() };
    store.dispatch(warning(text));
  };
};
