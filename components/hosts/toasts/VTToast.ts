// Shows the newest toast that waits. Draws nothing itself; mounted once inside the store's provider.
import { useEffect } from 'react';
import Toast from 'react-native-toast-message';
import type { Dispatch } from 'redux';
import {
  closeAllKey,
  removeArrayOfToast,
  removeToast,
  resetToastState,
  type ToastRecord,
  toast,
} from '@/core/feedback/toasts';
import type { StoreAction } from '@/core/reducer';
import { useAppDispatch, useAppSelector } from '@/core/store';

const defaultVisibilityMs = 6000;

type Send = Dispatch<StoreAction>;

const isKept = ({ key, options }: ToastRecord) => key !== closeAllKey && options.variant !== 'error';

/** Error toasts go for good; the others come back as new records. */
const closeAll = (toasts: readonly ToastRecord[], dispatch: Send) => {
  Toast.hide();
  dispatch(resetToastState());
  for (const { title = '', message = '', options } of toasts.filter(isKept)) {
    dispatch(toast({ title, message, kind: options.variant ?? 'message', timeoutMs: options.timeout_ms }));
  }
};

const dropOlderOnSameSubject = (newest: ToastRecord, older: readonly ToastRecord[], dispatch: Send) => {
  const { toastId } = newest.options;
  const outdated = toastId ? older.filter(({ options }) => options.toastId === toastId) : [];
  if (outdated.length > 0) dispatch(removeArrayOfToast(outdated.map(({ key }) => key)));
};

const show = ({ key, title, message, options }: ToastRecord, badgeCount: number, dispatch: Send) =>
  Toast.show({
    text1: title,
    text2: message,
    type: options.variant,
    position: 'bottom',
    visibilityTime: options.timeout_ms || defaultVisibilityMs,
    autoHide: options.variant !== 'error',
    bottomOffset: 40,
    props: { badgeCount },
    onHide: () => dispatch(removeToast(key)),
  });

export const VTToast = () => {
  const toasts = useAppSelector(state => state.framework.toasts);
  const dispatch = useAppDispatch();
  useEffect(() => {
    // Handed over as it is: the logger writes it out only when somebody reads it.
    console.debug(`Toast Length = ${toasts.length} | Toast Obj =`, toasts);
    const newest = toasts.at(-1);
    if (toasts.some(({ key }) => key === closeAllKey)) closeAll(toasts, dispatch);
    else if (newest) {
      const older = toasts.slice(0, -1);
      dropOlderOnSameSubject(newest, older, dispatch);
      show(newest, older.length, dispatch);
      // The last toast was removed from the store: what it said no longer holds.
    } else Toast.hide();
  }, [toasts, dispatch]);
  return null;
};
