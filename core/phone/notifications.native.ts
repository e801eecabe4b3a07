import notifee, {
  AndroidCategory,
  AndroidGroupAlertBehavior,
  AndroidImportance,
  AuthorizationStatus,
  EventType,
  type Event,
  type Notification,
} from 'react-native-notify-kit';
import { Platform } from 'react-native';
import { hasComeBack } from '@/modules/phone-system';
import type { LocalNotification, NotificationEvent, Notifications } from './notifications.types';

export type { LocalNotification, NotificationChannel, NotificationEvent } from './notifications.types';

// The library refuses options that are there but undefined.
const toPhone = ({ android, ios, ...texts }: LocalNotification): Notification => ({
  ...texts,
  android: android && {
    channelId: android.channelId,
    groupId: android.groupId,
    groupSummary: android.isGroupSummary ?? false,
    groupAlertBehavior: AndroidGroupAlertBehavior.SUMMARY,
    smallIcon: android.smallIcon,
    color: android.colour,
    pressAction: { id: 'default', launchActivity: 'default' },
    ...(android.isEvent && { showTimestamp: true, timestamp: Date.now(), category: AndroidCategory.EVENT }),
  },
  ios: ios && {
    threadId: ios.threadId,
    ...(ios.sound && { sound: ios.sound }),
    foregroundPresentationOptions: { banner: false, list: true, badge: true, sound: true },
  },
});

const fromPhone = ({ id, title, subtitle, body, data, android, ios, remote }: Notification): LocalNotification => ({
  // A push that iOS itself has shown goes by the number under which the push library tells of it.
  id: remote?.messageId ?? id,
  title,
  subtitle,
  body,
  data: data as LocalNotification['data'],
  android: android && {
    channelId: android.channelId ?? '',
    groupId: android.groupId ?? '',
    smallIcon: android.smallIcon ?? '',
    colour: String(android.color ?? ''),
    isGroupSummary: android.groupSummary,
  },
  ios: ios && { threadId: ios.threadId ?? '', sound: ios.sound },
});

const toEvent = ({ type, detail }: Event): NotificationEvent => ({
  type: type === EventType.PRESS ? 'press' : 'other',
  detail: { notification: detail.notification && fromPhone(detail.notification) },
});

export const notifications: Notifications = {
  askNotificationPermission: async () => {
    const { authorizationStatus } = await notifee.requestPermission();
    if (authorizationStatus === AuthorizationStatus.PROVISIONAL) return 'provisional';
    return authorizationStatus === AuthorizationStatus.AUTHORIZED ? 'authorised' : 'denied';
  },
  createNotificationGroup: async (id, name) => {
    await notifee.createChannelGroup({ id, name });
  },
  createNotificationChannel: async channel => {
    await notifee.createChannel({ ...channel, importance: AndroidImportance.DEFAULT, lights: true, vibration: false });
  },
  setNotificationCategories: ids => notifee.setNotificationCategories(ids.map(id => ({ id }))),
  showNotification: async notification => {
    await notifee.displayNotification(toPhone(notification));
  },
  readShownNotifications: async () =>
    (await notifee.getDisplayedNotifications()).map(shown => fromPhone(shown.notification)),
  removeShown: () => notifee.cancelDisplayedNotifications(),
  readOpeningPress: async () => {
    const isAsked = Platform.OS === 'android' && !(await hasComeBack());
    const initial = isAsked ? await notifee.getInitialNotification() : null;
    return initial ? { type: 'press', detail: { notification: fromPhone(initial.notification) } } : undefined;
  },
  listenToForegroundEvents: handler => notifee.onForegroundEvent(event => handler(toEvent(event))),
  handleBackgroundEvents: handler => notifee.onBackgroundEvent(async event => handler(toEvent(event))),
};
