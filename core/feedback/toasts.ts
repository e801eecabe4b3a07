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

/** A record with this key makes the presenter clear all toasts instead of showing one. */
export const closeAllKey = 'removeAll';

let created = 0;

/** Call `toast` instead: it makes the same action from named values. */
export const showToast = action(
  'FRAMEWORK/TOAST/SHOW',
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

export interface Toast {
  title: string;
  message?: string;
  kind: ToastVariant;
  /** Takes the place of an older toast of the same id. */
  id?: string;
  timeoutMs?: number;
}

export const toast = ({ title, message = '', kind, id, timeoutMs }: Toast) =>
  showToast(title, message, kind, undefined, timeoutMs, undefined, id);

export const removeToast = action('FRAMEWORK/TOAST/REMOVE', (key: string) => ({ key }));
export const removeArrayOfToast = action('FRAMEWORK/TOAST/REMOVE_ARRAY', (keys: readonly string[]) => ({
  keys,
}));
export const resetToastState = action('FRAMEWORK/TOAST/RESET');
export const closeAllToasts = action('FRAMEWORK/TOAST/CLOSE_ALL');

export const ToastActionType = {
  SHOW_TOAST: showToast.type,
  REMOVE_TOAST: removeToast.type,
  REMOVE_ARRAY_OF_TOAST: removeArrayOfToast.type,
  RESET_TOAST_STATE: resetToastState.type,
  CLOSE_ALL_TOASTS: closeAllToasts.type,
} as const;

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
