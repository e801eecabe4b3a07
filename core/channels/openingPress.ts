// A press on a notification that opens the app comes long before anybody can act on it.
import { Platform } from 'react-native';
import { keyOnAppOpenInitialPNData } from '@/core/config/storageKeys';
import sessionStore from '@/core/feedback/sessionStore';
import { notifications, type NotificationEvent } from '@/core/phone/notifications';

const keep = (event: NotificationEvent) => {
  if (event.type !== 'press') return;
  console.debug('A notification was pressed before anybody could follow it:', event.detail.notification?.id);
  sessionStore.setItem(keyOnAppOpenInitialPNData, event);
};

let stopKeeping = (): void => undefined;

/** Called once at start-up. iOS tells of the press in the foreground, Android in the background. */
export function captureOpeningPress(): void {
  if (Platform.OS === 'ios') stopKeeping = notifications.listenToForegroundEvents(keep);
  else notifications.handleBackgroundEvents(keep);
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
