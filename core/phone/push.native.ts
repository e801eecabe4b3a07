/*
 * Passes the app's push calls on to Firebase messaging. The messaging instance is looked up once,
 * when the module loads. Without it the token reads as "", listeners get a stop function that does
 * nothing and the initial push is null, so callers need no check of their own.
 */
import {
  deleteToken,
  getInitialNotification,
  getMessaging,
  getToken,
  type Messaging,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import { hasComeBack } from '@/modules/phone-system';
import type { PushMessaging } from './push.types';

export type { PushMessage } from './push.types';

/** null in a build without the push service's project files, which belong to a deployment. */
const findMessaging = (): Messaging | null => {
  // `getMessaging` throws when no default Firebase app is set up; uncaught, that would make the
  // import of this module fail.
  try {
    return getMessaging();
  } catch {
    console.warn('Pushes are off: this build has no project files of the push service');
    return null;
  }
};

const messaging = findMessaging();
const nothingToStop = (): void => undefined;

export const pushMessaging: PushMessaging = {
  readToken: async () => (messaging ? await getToken(messaging) : ''),
  deleteToken: async () => {
    if (messaging) await deleteToken(messaging);
  },
  listenToTokenChange: handler => (messaging ? onTokenRefresh(messaging, handler) : nothingToStop),
  listenToForegroundPush: handler => (messaging ? onMessage(messaging, handler) : nothingToStop),
  handleBackgroundPush: handler => {
    if (messaging) setBackgroundMessageHandler(messaging, async message => handler(message));
  },
  listenToOpenedPush: handler => (messaging ? onNotificationOpenedApp(messaging, handler) : nothingToStop),
  readInitialPush: async () => (messaging && !(await hasComeBack()) ? getInitialNotification(messaging) : null),
};
