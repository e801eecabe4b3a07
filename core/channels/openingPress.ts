// A press on a notification that opens the app comes long before anybody can act on it.
import { keyOnAppOpenInitialPNData } from '@/core/config/storageKeys';
import sessionStore from '@/core/utils/sessionStore';
import { notifications, type NotificationEvent } from '@/core/phone/notifications';

const keep = (event: NotificationEvent) => {
  if (event.type !== 'press') return;
  console.debug('A notification was pressed before anybody could follow it:', event.detail.notification?.id);
  sessionStore.setItem(keyOnAppOpenInitialPNData, event);
};

let stopKeeping = (): void => undefined;
let isForOther = false;

/** Whoever signs in now was not meant by the notice that has opened the app. */
export function dropOpeningPress(): void {
  sessionStore.removeItem(keyOnAppOpenInitialPNData);
  isForOther = true;
}

/** Told once; the phone itself tells for longer what has opened the app. */
export function wasOpeningDropped(): boolean {
  const wasDropped = isForOther;
  isForOther = false;
  return wasDropped;
}

/** Called at start-up and after each log-out. While the app wakes, the press counts as one in the background. */
export function captureOpeningPress(): void {
  stopKeeping();
  notifications.handleBackgroundEvents(keep);
  stopKeeping = notifications.listenToForegroundEvents(keep);
}

/**
 * Ends the listening of `captureOpeningPress`: the caller listens itself from now on, and no press is handled twice.
 */
export function takeOpeningPress(): NotificationEvent | undefined {
  stopKeeping();
  const event = sessionStore.getItem<NotificationEvent>(keyOnAppOpenInitialPNData);
  sessionStore.removeItem(keyOnAppOpenInitialPNData);
  return event;
}
