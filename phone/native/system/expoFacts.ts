// The phone as Expo's modules tell it.
import { phone } from '../engine';
import { expoModules } from '../expoModules';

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

// The app's own modules.
expoModules.SystemSettings = { isAutoRotationOn: () => true, hasComeBack: () => false };
const webView = { packageName: 'com.android.webview', versionName: '131.0.1', versionCode: 677826033 };
expoModules.WebViewChecker = { getCurrentWebViewPackageInfo: () => webView };
