import { showToast } from '@/core/feedback/toasts';
import type { StoreAction } from '@/core/reducer';

const isToast = (action: StoreAction): action is ReturnType<typeof showToast> => action.type === showToast.type;

/** The toasts among these actions. */
export const toastsIn = (actions: readonly StoreAction[]) =>
  actions.filter(isToast).map(({ notification }) => notification);

/** The messages of the toasts among these actions. */
export const toastTexts = (actions: readonly StoreAction[]) => toastsIn(actions).map(({ message = '' }) => message);
