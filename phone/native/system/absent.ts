// Modules that a release doesn't have, or only the other system.
import { phone } from '../engine';
import { notHere } from '../modules';

notHere(
  'ReactNativeFeatureFlags',
  'DevMenu',
  'DevSettings',
  'ReactDevToolsSettingsManager',
  'ReactDevToolsRuntimeSettingsModule',
  'LogBox',
  'RedBox',
  'DevLoadingView',
  'PushNotificationManager',
);
const onlyIos = [
  'AccessibilityManager',
  'KeyboardObserver',
  'LinkingManager',
  'SettingsManager',
  'AlertManager',
  'ActionSheetManager',
];
const onlyAndroid = [
  'IntentAndroid',
  'PermissionsAndroid',
  'ToastAndroid',
  'DialogManagerAndroid',
  'AccessibilityInfo',
];
notHere(...(phone.isAndroid ? onlyIos : onlyAndroid));
