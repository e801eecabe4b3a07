// The native halves of the phone's libraries, as far as a start of the app asks them.
type Callback = (error?: unknown, result?: unknown) => void;

const nothing = async () => undefined;

/** Answers whatever it is asked with nothing. */
const silent = (answers: object = {}): object =>
  new Proxy(answers, { get: (known, name) => (name in known ? known[name as keyof typeof known] : nothing) });

const makeStorage = () => {
  const kept = new Map<string, string>();
  return {
    multiGet: (keys: string[], done: Callback) =>
      done(
        null,
        keys.map(key => [key, kept.get(key) ?? null]),
      ),
    multiSet: (pairs: [string, string][], done: Callback) => {
      for (const [key, value] of pairs) kept.set(key, value);
      done(null);
    },
    multiRemove: (keys: string[], done: Callback) => {
      for (const key of keys) kept.delete(key);
      done(null);
    },
    getAllKeys: (done: Callback) => done(null, [...kept.keys()]),
  };
};

/** What the app reported as a crash or a failure, oldest first. */
export const crashReports: string[] = [];

const crashClient = {
  configure: () => ({ apiKey: '0'.repeat(32), maxBreadcrumbs: 0, autoTrackSessions: false }),
  getPayloadInfoAsync: async () => ({
    threads: [],
    breadcrumbs: [],
    app: {},
    device: {},
    deviceMetadata: {},
    appMetadata: {},
  }),
  dispatchAsync: async ({ errors }: { errors: { errorMessage: string }[] }) =>
    void crashReports.push(...errors.map(error => error.errorMessage)),
};

/** The notifications that the app showed, oldest first. */
export const shownNotifications: { title: string }[] = [];

const notificationClient = {
  requestPermission: async () => ({ authorizationStatus: 1 }),
  getDisplayedNotifications: async () => shownNotifications.map(notification => ({ notification })),
  displayNotification: async (notification: { title: string }) => void shownNotifications.push(notification),
};

const pushApp = { appConfig: { name: '[DEFAULT]' }, options: {} };

const phoneModules = {
  RNCAsyncStorage: makeStorage(),
  RNCNetInfo: silent({
    getCurrentState: async () => ({ type: 'wifi', isConnected: true, details: { isConnectionExpensive: false } }),
  }),
  NativeRNFBTurboApp: silent({ getConstants: () => ({ NATIVE_FIREBASE_APPS: [pushApp], FIREBASE_RAW_JSON: '{}' }) }),
  NativeRNFBTurboUtils: silent(),
  NativeRNFBTurboMessaging: {
    getToken: async () => 'phone-token',
    deleteToken: nothing,
    getInitialNotification: async () => null,
    signalBackgroundMessageHandlerSet: () => undefined,
  },
  NotifeeApiModule: silent(notificationClient),
  BugsnagReactNative: silent(crashClient),
  ...Object.fromEntries(
    [
      'BlePlx',
      'BugsnagReactNativeEmitter',
      'KeyboardController',
      'PdfManager',
      'RNCImageCropPicker',
      'RNCWebViewModule',
      'RNDeviceInfo',
      'ReactNativeBlobUtil',
      'SpInAppUpdates',
    ].map(name => [name, silent()]),
  ),
};

export const putModulesInto = (nativeModules: object): void => {
  for (const [name, value] of Object.entries(phoneModules))
    Object.defineProperty(nativeModules, name, { value, configurable: true, enumerable: true });
};

/** The toolkit's own modules that its Jest preset has no stand-in for. */
export const expoModules = {
  ExpoNavigationBar: { setHidden: nothing },
  ExpoLightSensor: {},
  ExpoMediaLibrary: {},
  ExpoMediaLibraryNext: { Asset: class {}, Album: class {}, Query: class {} },
};
