// The app's own notices.
import { soon } from '../tasks';
import { phone } from '../engine';
import { modules } from '../modules';
import { emit } from '../callables';
import { isActive } from '../system/life';
import { log, nextId, on } from '../wire';

interface Notice {
  id?: string;
  title?: string;
  body?: string;
}
const types = { pressed: 1, delivered: 3 };
const event = 'app.notifee.notification-event';
const authorized = 1;
const settings = {
  authorizationStatus: authorized,
  android: { alarm: 1 },
  ios: { alert: 1, badge: 1, sound: 1, authorizationStatus: authorized },
};

const shown: Notice[] = [];
/** iOS tells of what happens in the background by another name. A tap counts as such: the app isn't active yet. */
const deliver = (type: number, notification: Notice, isActiveNow: boolean) => {
  const pressAction = type === types.pressed ? { pressAction: { id: 'default' } } : {};
  const name = phone.isAndroid || isActiveNow ? event : `${event}-background`;
  emit(name, { type, detail: { notification, ...pressAction }, ...(phone.isAndroid && { headless: false }) });
};
modules.NotifeeApiModule = {
  getConstants: () => ({ ANDROID_API_LEVEL: phone.isAndroid ? 35 : 0 }),
  requestPermission: () => Promise.resolve(settings),
  getNotificationSettings: () => Promise.resolve(settings),
  displayNotification: (given: Notice) => {
    const notice = { ...given, id: given.id ?? String(nextId()) };
    shown.push(notice);
    log('Notice:', notice.title ?? '', '-', notice.body ?? '');
    soon(() => deliver(types.delivered, notice, isActive()));
    return Promise.resolve(null);
  },
  getDisplayedNotifications: () =>
    Promise.resolve(shown.map(notification => ({ id: notification.id, date: String(Date.now()), notification }))),
};
on('tapNotice', () => {
  const notice = shown.pop();
  if (notice) deliver(types.pressed, notice, false);
  else log('No notice is shown');
});
