// Gives every shown toast the haptic of its kind.
import { takeLatest } from 'typed-redux-saga';
import { playHaptic, type HapticKind } from '@/core/phone/haptics';
import { showToast, type ToastVariant } from './toasts';

const haptics: Partial<Record<ToastVariant, HapticKind>> = { success: 'success', error: 'error', info: 'warning' };

function playForToast({ notification }: ReturnType<typeof showToast>) {
  const kind = haptics[notification.options.variant ?? 'message'];
  if (kind) playHaptic(kind);
}

export function* watchToastActionForHaptics() {
  yield* takeLatest(showToast.type, playForToast);
}
