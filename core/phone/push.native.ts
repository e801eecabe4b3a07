import {
  deleteToken,
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import type { PushMessaging } from './push.types';

export type { PushMessage } from './push.types';

const messaging = getMessaging();

export const pushMessaging: PushMessaging = {
  readToken: async () => (await getToken(messaging)) ?? '',
  deleteToken: () => deleteToken(messaging),
  listenToTokenChange: handler => onTokenRefresh(messaging, handler),
  listenToForegroundPush: handler => onMessage(messaging, handler),
  handleBackgroundPush: handler => setBackgroundMessageHandler(messaging, async message => handler(message)),
  listenToOpenedPush: handler => onNotificationOpenedApp(messaging, handler),
  readInitialPush: () => getInitialNotification(messaging),
};
