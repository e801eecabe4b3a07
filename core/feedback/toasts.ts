// Toasts that wait to be shown, oldest first.
import { reducerOf } from '../reducer';
import { action } from '../sagas/operation';

export * from './toastIds';

export type ToastVariant = 'success' | 'error' | 'info' | 'message';

export interface ToastRecord {
  key: string;
  title?: string;
  message?: string;
  options: {
    key: string;
    variant?: ToastVariant;
    timeout_ms?: number;
    toastId?: string;
  };
}

export const ToastActionType = {
  SHOW_TOAST: 'FRAMEWORK/TOAST/SHOW',
  REMOVE_TOAST: 'FRAMEWORK/TOAST/REMOVE',
  REMOVE_ARRAY_OF_TOAST: 'FRAMEWORK/TOAST/REMOVE_ARRAY',
  RESET_TOAST_STATE: 'FRAMEWORK/TOAST/RESET',
  CLOSE_ALL_TOASTS: 'FRAMEWORK/TOAST/CLOSE_ALL',
} as const;

/** While a record of this key is listed, the presenter clears the screen instead of showing it. */
export const closeAllKey = 'removeAll';

let created = 0;

export const showToast = action(
  ToastActionType.SHOW_TOAST,
  (
    title: string,
    message: string,
    variant: ToastVariant,
    _isFailure?: boolean,
    timeout_ms?: number,
    _unused?: undefined,
    toastId?: string,
  ): { notification: ToastRecord } => {
    const key = `toast-${++created}`;
    return { notification: { key, title, message, options: { key, variant, timeout_ms, toastId } } };
  },
);
export const removeToast = action(ToastActionType.REMOVE_TOAST, (key: string) => ({ key }));
export const removeArrayOfToast = action(ToastActionType.REMOVE_ARRAY_OF_TOAST, (keys: readonly string[]) => ({
  keys,
}));
export const resetToastState = action(ToastActionType.RESET_TOAST_STATE);
export const closeAllToasts = action(ToastActionType.CLOSE_ALL_TOASTS);

const closeAllMarker: ToastRecord = { key: closeAllKey, options: { key: closeAllKey } };

const without = (toasts: readonly ToastRecord[], keys: readonly string[]) => {
  const left = toasts.filter(toast => !keys.includes(toast.key));
  return left.length === toasts.length ? toasts : left;
};

export const ToastReducer = reducerOf<readonly ToastRecord[]>([], on => {
  on(showToast, (toasts, { notification }) => [...toasts, notification]);
  on(removeToast, (toasts, { key }) => without(toasts, [key]));
  on(removeArrayOfToast, (toasts, { keys }) => without(toasts, keys));
  on(resetToastState, () => []);
  on(closeAllToasts, toasts => [...toasts, closeAllMarker]);
});
