import { modules } from '../modules';
// The phone as Expo's modules tell it, and the small services of its system.
import { phone } from '../engine';
import { expoModules } from '../expoModules';
import { log, tell } from '../wire';

const { isAndroid, isTablet, manifest } = phone;
const deviceType = isTablet ? 2 : 1;

expoModules.ExponentConstants = {
  manifest: JSON.stringify(manifest),
  executionEnvironment: 'bare',
  appOwnership: null,
  deviceName: 'Phone',
  isHeadless: false,
  platform: isAndroid ? { android: {} } : { ios: { platform: 'iPhone', systemVersion: '18.2' } },
  sessionId: 'session',
  statusBarHeight: phone.insets.top,
  systemFonts: [],
  debugMode: false,
  getWebViewUserAgentAsync: () => 'Phone',
};
expoModules.ExpoDevice = {
  isDevice: true,
  brand: isAndroid ? 'sample' : 'Apple',
  manufacturer: isAndroid ? 'Sample' : 'Apple',
  modelName: 'Phone',
  designName: 'phone',
  productName: 'phone',
  modelId: isAndroid ? undefined : 'iPhone16,1',
  deviceType,
  osName: isAndroid ? 'Android' : 'iOS',
  osVersion: isAndroid ? '15' : '18.2',
  osBuildId: 'build',
  platformApiLevel: isAndroid ? 35 : null,
  deviceName: 'My phone',
  getDeviceTypeAsync: () => deviceType,
  isRootedExperimentalAsync: () => false,
};
expoModules.ExpoApplication = {
  applicationName: manifest.name,
  applicationId: isAndroid ? manifest.android?.package : manifest.ios?.bundleIdentifier,
  nativeApplicationVersion: manifest.version,
  nativeBuildVersion: '1',
  androidId: '0123456789abcdef',
};
expoModules.ExpoAsset = { downloadAsync: (url: string) => url };
expoModules.ExpoFontLoader = { getLoadedFonts: () => [] };
expoModules.ExpoBattery = { isSupported: true, getBatteryLevelAsync: () => 0.5 };
const isOnItsSide = () => phone.screen.width > phone.screen.height;
expoModules.ExpoScreenOrientation = {
  // By the library's numbers: 5 and more lock the screen on its side, 2 to 4 upright.
  lockAsync: (lock: number) => (lock > 1 ? tell('lockedTo', lock > 4 ? 'side' : 'upright') : undefined),
  getOrientationAsync: () => (isOnItsSide() ? 3 : 1),
  getPlatformOrientationLockAsync: () => ({}),
  supportsOrientationLockAsync: () => true,
};
for (const name of [
  'ExponentAccelerometer',
  'ExponentDeviceMotion',
  'ExponentGyroscope',
  'ExpoBarometer',
  'ExponentMagnetometer',
  'ExponentPedometer',
])
  expoModules[name] = { isAvailableAsync: () => true, Gravity: 9.81 };

// The app's own modules.
expoModules.SystemSettings = { isAutoRotationOn: () => true, hasComeBack: () => false };
const webView = { packageName: 'com.android.webview', versionName: '131.0.1', versionCode: 677826033 };
expoModules.WebViewChecker = { getCurrentWebViewPackageInfo: () => webView };

/** What would open a window of the system is told instead. */
const told =
  (title: string, answer: unknown) =>
  (...args: unknown[]) => {
    log(title, ...args);
    return answer;
  };
expoModules.ExpoClipboard = { setStringAsync: told('Copies', true), getStringAsync: () => '' };
expoModules.ExpoMailComposer = {
  isAvailableAsync: () => true,
  composeAsync: told('Writes a mail', { status: 'sent' }),
};
expoModules.ExpoSharing = { isAvailableAsync: () => true, shareAsync: told('Shares', null) };

modules.ActionSheetManager = {
  showShareActionSheetWithOptions: (o: object, _f: unknown, done: (ok: boolean, t: string) => void) => {
    log('Shares', o);
    setTimeout(() => done(true, 'x'), 50);
  },
};
modules.ShareModule = {
  share: (o: object) => {
    log('Shares', o);
    return Promise.resolve({ action: 'sharedAction' });
  },
};
