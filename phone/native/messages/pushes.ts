// Pushes that the system itself has shown are told, when tapped, by the push library: on iOS the notice library hears
// of its own notices only.
import { phone } from '../engine';
import { modules } from '../modules';
import { emit } from '../callables';
import { on, request } from '../wire';

const app = {
  appConfig: { name: '[DEFAULT]', automaticDataCollectionEnabled: false, automaticResourceManagement: false },
  options: { apiKey: 'key', appId: '1:1:phone:1', messagingSenderId: '1', projectId: 'sample' },
};
const authorized = 1;
let openedBy = phone.openedByPush ?? null;
const readOpening = () => {
  const push = openedBy;
  openedBy = null;
  return Promise.resolve(push);
};
modules.NativeRNFBTurboApp = { getConstants: () => ({ NATIVE_FIREBASE_APPS: [app], FIREBASE_RAW_JSON: '{}' }) };
modules.NativeRNFBTurboMessaging = {
  getConstants: () => ({
    isAutoInitEnabled: true,
    isDeliveryMetricsExportToBigQueryEnabled: false,
    isRegisteredForRemoteNotifications: true,
  }),
  getToken: () => request('push.token'),
  deleteToken: () => request('push.forget'),
  getInitialNotification: readOpening,
  hasPermission: () => Promise.resolve(authorized),
  requestPermission: () => Promise.resolve(authorized),
};

const events = {
  foreground: 'messaging_message_received',
  background: 'messaging_message_received_background',
  tap: 'messaging_notification_opened',
};
on('push', ({ mode, message }: { mode: keyof typeof events; message: object }) => {
  // iOS hands a tapped push over a second time to whoever asks what opened the app.
  if (mode === 'tap' && !phone.isAndroid) openedBy = message;
  emit(`rnfb_${events[mode]}`, message);
});
