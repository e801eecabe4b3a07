// What a phone brings and Node lacks. Everything above it is the app's own code for phones.
// Screens out of view are frozen: whoever opens a third drawer screen must do it with IS_REACT_ACT_ENVIRONMENT
// off, because act() waits for the frozen ones for ever.
import { DeviceEventEmitter, Linking, NativeModules, UIManager } from 'react-native';
import { WebSocket } from 'ws';
// First of all: the stand-ins below read what a phone is.
import { databasesReady } from './phoneWorld';
import { register } from '@/phone/native/callables';
import { expoModuleOf } from '@/phone/native/expoModules';
import '@/phone/native/messages/notices';
import '@/phone/native/messages/pushes';
import { moduleOf } from '@/phone/native/modules';
import '@/phone/native/network/fetch';
import '@/phone/native/network/state';
import '@/phone/native/radio';
import '@/phone/native/storage/databases';
import '@/phone/native/storage/files';
import '@/phone/native/storage/secrecy';
import '@/phone/native/storage/values';
import '@/phone/native/system/reports';
import { quieten } from './quietConsole';

quieten('debug', 'info', 'warn', 'error');
register('RCTDeviceEventEmitter', () => DeviceEventEmitter);

const nativeModules = [
  'BlePlx',
  'BugsnagReactNative',
  'BugsnagReactNativeEmitter',
  'KeyboardController',
  'NativeRNFBTurboApp',
  'NativeRNFBTurboMessaging',
  'NativeRNFBTurboUtils',
  'NotifeeApiModule',
  'PdfManager',
  'RNCAsyncStorage',
  'RNCImageCropPicker',
  'RNCNetInfo',
  'RNCWebViewModule',
  'RNDeviceInfo',
  'ReactNativeBlobUtil',
  'SpInAppUpdates',
];
for (const name of nativeModules)
  Object.defineProperty(NativeModules, name, { value: moduleOf(name), configurable: true, enumerable: true });

Object.assign(UIManager, { getViewManagerConfig: () => ({ Commands: {} }) });
// The app wasn't opened by a link.
Linking.getInitialURL = async () => null;
Object.assign(globalThis, {
  WebSocket,
  XMLHttpRequest: class {},
  navigator: { product: 'ReactNative' },
  nativeCallSyncHook: () => undefined,
});

// What a running app still waits for must not keep the tests from ending.
const { setTimeout: startTimer } = globalThis;
globalThis.setTimeout = ((...timer: Parameters<typeof setTimeout>) =>
  startTimer(...timer).unref()) as typeof setTimeout;

// Developers' tools look for a development server.
jest.mock('expo/devtools', () => ({
  getDevToolsPluginClientAsync: async () => ({ addMessageListener: () => undefined }),
}));

/** The toolkit's own modules that its Jest preset has no stand-in for. */
const expoModules = [
  'ExpoFetchModule',
  'ExpoLightSensor',
  'ExpoMediaLibrary',
  'ExpoMediaLibraryNext',
  'ExpoNavigationBar',
  'ExpoSQLite',
];
const { modules } = (globalThis as unknown as { expo: { modules: Record<string, unknown> } }).expo;
for (const name of expoModules) modules[name] = expoModuleOf(name);

/** Of these the preset has stand-ins that take and answer anything. */
const strictModules = ['ExpoCrypto', 'ExpoCryptoAES', 'ExpoSecureStore', 'FileSystem'];
const core = jest.requireMock<{ requireNativeModule: (name: string) => unknown }>('expo-modules-core');
const { requireNativeModule: requireKindModule } = core;
core.requireNativeModule = name => (strictModules.includes(name) ? expoModuleOf(name) : requireKindModule(name));

// Jest calls it, and waits for the promise before it runs a test.
module.exports = () => databasesReady;
