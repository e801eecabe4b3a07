// What a push says while the app is open and the push is no alarm.
import { PushNotificationFeatures } from '@/core/config/enums';
import type { PushMessage } from '@/core/contexts';
import { TOAST_PROVISIONING, type ToastVariant, toast } from '@/core/feedback/toasts';

/** Push services hand on texts; anything else is shown as it stands. */
export const textOf = (value: string | object | undefined): string =>
  typeof value === 'string' ? value : JSON.stringify(value);

const isFeature = ({ data }: PushMessage, feature: PushNotificationFeatures): boolean =>
  typeof data?.feature === 'string' && data.feature.toLowerCase() === feature.toLowerCase();

export const isAlarmPush = (message: PushMessage): boolean => isFeature(message, PushNotificationFeatures.ALARM);
export const isDevicePush = (message: PushMessage): boolean => isFeature(message, PushNotificationFeatures.DEVICE);

const usualMs = 20_000;

const provisioning = new Map<unknown, [kind: ToastVariant, durationMs: number]>([
  ['PROV-IN-PROGRESS', ['info', usualMs]],
  ['PROV-FAILED', ['error', 60_000]],
  ['PROVISIONED', ['success', usualMs]],
]);

/** Nothing for a push without both texts. */
export function toastOf(message: PushMessage) {
  const { title, body } = message.notification ?? {};
  if (!message.showToast || title === undefined || body === undefined) return undefined;
  const step = isDevicePush(message) ? provisioning.get(message.data?.details) : undefined;
  const [kind, durationMs] = step ?? ['info', usualMs];
  // Each step of one sensor takes the place of the step before.
  const toastId = step && `${TOAST_PROVISIONING}${textOf(message.data?.resource_id)}`;
  return toast({ title, message: body, kind, timeoutMs: durationMs, id: toastId });
}
