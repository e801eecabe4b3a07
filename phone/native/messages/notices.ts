// The app's own notices.
import { soon } from '../tasks';
import { phone } from '../engine';
import { modules } from '../modules';
import { emit } from '../callables';
import { isActive } from '../system/life';
import type { Notice } from '../../world/notices';
import { log, nextId, on, request } from '../wire';

const types = { pressed: 1, delivered: 3 };
const event = 'app.notifee.notification-event';
const authorized = 1;
const settings = {
  authorizationStatus: authorized,
  android: { alarm: 1 },
  ios: { alert: 1, badge: 1, sound: 1, authorizationStatus: authorized },
};

/** iOS tells of what happens in the background by another name. A tap counts as such: the app isn't active yet. */
const deliver = (type: number, notification: Notice, isActiveNow: boolean) => {
  // Just taps carry a `pressAction`; a delivered notice has no such key at all.
  const pressAction = type === types.pressed ? { pressAction: { id: 'default' } } : {};
  // On iOS a tap goes out as 'app.notifee.notification-event-background', and so does a delivery
  // while the app isn't active. Android uses the plain name for both.
  const name = phone.isAndroid || isActiveNow ? event : `${event}-background`;
  emit(name, { type, detail: { notification, ...pressAction }, ...(phone.isAndroid && { headless: false }) });
};
modules.NotifeeApiModule = {
  getConstants: () => ({ ANDROID_API_LEVEL: phone.isAndroid ? 35 : 0 }),
  requestPermission: () => Promise.resolve(settings),
  getNotificationSettings: () => Promise.resolve(settings),
  displayNotification: async (given: Notice) => {
    // The number is given before the notice is shown, so that the shown notice and its delivered
    // event carry the same id. An id from the app is kept.
    const notice = { ...given, id: given.id ?? String(nextId()) };
    await request('notices.show', notice);
    log('Notice:', notice.title ?? '', '-', notice.body ?? '');
    // The event is put off until after this call, and `isActive` is read when it goes out, not
    // when the notice was shown.
    soon(() => deliver(types.delivered, notice, isActive()));
    return null;
  },
  getDisplayedNotifications: async () => {
    const shown = await request<Notice[]>('notices.read');
    return shown.map(notification => ({ id: notification.id, date: String(Date.now()), notification }));
  },
  cancelDisplayedNotifications: () => request('notices.clear'),
};
// `false` makes iOS use the background name whatever state the app is in; on Android it changes
// nothing.
on('tapNotice', (notice: Notice) => deliver(types.pressed, notice, false));
