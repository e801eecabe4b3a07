import type { LocalNotification, NotificationEvent, Notifications } from './notifications.types';
import { recordPhoneCall } from './records';

export type { LocalNotification, NotificationChannel, NotificationEvent } from './notifications.types';

const shown: LocalNotification[] = [];
const listeners = new Set<(event: NotificationEvent) => void>();

const note = async (call: string, ...args: unknown[]): Promise<void> => recordPhoneCall('notifications', call, ...args);

/** Stands for a tap in the browser, which only records notifications: `phonePress(0)` taps the first one shown. */
(globalThis as { phonePress?: (index: number) => void }).phonePress = index => {
  const [notification] = shown.splice(index, 1);
  if (notification) listeners.forEach(listener => listener({ type: 'press', detail: { notification } }));
};

export const notifications: Notifications = {
  askNotificationPermission: async () => {
    recordPhoneCall('notifications', 'askPermission');
    return 'authorised';
  },
  createNotificationGroup: (id, name) => note('createGroup', id, name),
  createNotificationChannel: channel => note('createChannel', channel),
  setNotificationCategories: ids => note('setCategories', ids),
  showNotification: notification => {
    shown.push(notification);
    return note('show', notification);
  },
  readShownNotifications: async () => [...shown],
  removeShown: () => {
    shown.splice(0);
    return note('removeShown');
  },
  readOpeningPress: async () => undefined,
  listenToForegroundEvents: handler => {
    listeners.add(handler);
    return () => void listeners.delete(handler);
  },
  // A page has no background of its own: its taps all come while it runs.
  handleBackgroundEvents: () => undefined,
};
