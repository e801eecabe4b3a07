// A tap on a notification may have started the app: it is kept until the push handler is up.
import { Platform } from 'react-native';
import { keyOnAppOpenInitialPNData } from '@/core/config/storageKeys';
import sessionStore from '@/core/feedback/sessionStore';
import { notifications } from '@/core/phone/notifications';
import type { NotificationEvent } from '@/core/phone/notifications.types';

const keep = ({ type, detail }: NotificationEvent, listener: string) => {
  sessionStore.setItem(keyOnAppOpenInitialPNData, { type, detail });
  console.debug(`Push Notification: inital PN ${listener} triggerred`, type);
};

let stopListening = () => {};

export const capturePushPress = () => {
  if (Platform.OS === 'ios') stopListening = notifications.listenToForegroundEvents(event => keep(event, 'onForegroundEvent'));
  if (Platform.OS !== 'android') return;
  notifications.handleBackgroundEvents(event => {
    if (event.type === 'press') keep(event, 'onBackgroundEvent');
  });
};

/** For the push handler: what it hears itself must not be kept as well, or one tap opens its link twice. */
export const endPushPressCapture = () => stopListening();
