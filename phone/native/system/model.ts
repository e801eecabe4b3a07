// The phone as React Native sees it: model, screen and the system's bars.
import { contracts, engine, phone } from '../engine';
import { startTimer, stopTimer } from '../clock';
import { modules } from '../modules';
import { emit } from '../callables';
import type { Insets, ScreenSize } from '../../types';
import { on } from '../wire';

const points = () => ({ ...phone.screen, fontScale: 1 });
const pixels = () => {
  const { width, height, scale } = phone.screen;
  return { width: width * scale, height: height * scale, scale, fontScale: 1, densityDpi: scale * 160 };
};
const dimensions = () =>
  phone.isAndroid
    ? { windowPhysicalPixels: pixels(), screenPhysicalPixels: pixels() }
    : { window: points(), screen: points() };
on('turn', (now: { screen: ScreenSize; insets: Insets }) => {
  Object.assign(phone, now);
  emit('didUpdateDimensions', dimensions());
});

const [major, minor, patch] = contracts.version.split('.').map(Number);
const common = { isTesting: false, reactNativeVersion: { major, minor, patch, prerelease: null } };
const android = {
  Version: 35,
  Release: '15',
  Serial: 'unknown',
  Fingerprint: 'x',
  Model: 'Phone',
  Brand: 'sample',
  Manufacturer: 'Sample',
  ServerHost: '',
  uiMode: 'normal',
};
const ios = {
  forceTouchAvailable: false,
  osVersion: '18.2',
  systemName: 'iOS',
  interfaceIdiom: phone.isTablet ? 'pad' : 'phone',
  isDisableAnimations: false,
};
const scriptURL = phone.isAndroid ? 'assets://index.android.bundle' : 'file:///app/main.jsbundle';
const frame = { x: 0, y: 0, width: phone.screen.width, height: phone.screen.height };

Object.assign(modules, {
  PlatformConstants: { getConstants: () => ({ ...common, ...(phone.isAndroid ? android : ios) }) },
  DeviceInfo: { getConstants: () => ({ Dimensions: dimensions(), isEdgeToEdge: true }) },
  SourceCode: { getConstants: () => ({ scriptURL }) },
  Appearance: { getColorScheme: () => 'light' },
  I18nManager: {
    getConstants: () => ({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' }),
  },
  StatusBarManager: {
    getHeight: (answer: (bar: { height: number }) => void) => answer({ height: phone.insets.top }),
    getConstants: () => ({ HEIGHT: phone.insets.top, DEFAULT_BACKGROUND_COLOR: 0 }),
  },
  RNCSafeAreaContext: { getConstants: () => ({ initialWindowMetrics: { insets: phone.insets, frame } }) },
  KeyboardController: { getConstants: () => ({ keyboardBorderRadius: 0 }) },
  ImageLoader: {
    getSize: () => Promise.resolve(phone.isAndroid ? { width: 800, height: 600 } : [800, 600]),
    queryCache: () => Promise.resolve({}),
  },
  NativeMicrotasksCxx: { queueMicrotask: (task: () => void) => void Promise.resolve().then(task) },
  NativeIdleCallbacksCxx: {
    requestIdleCallback: (callback: (deadline: object) => void) =>
      startTimer(() => callback({ didTimeout: false, timeRemaining: () => 10 }), 5),
    cancelIdleCallback: stopTimer,
  },
  NativePerformanceCxx: {
    now: engine.__now,
    getReactNativeStartupTiming: () => ({}),
    getSimpleMemoryInfo: () => ({}),
    getEventCounts: () => [],
    getSupportedPerformanceEntryTypes: () => ['mark', 'measure'],
    markWithResult: (_: string, time?: number) => time ?? engine.__now(),
    measure: () => [0, 0],
    createObserver: () => ({}),
  },
  NativeIntersectionObserverCxx: {},
  NativeMutationObserverCxx: {},
  NativeReactNativeFeatureFlagsCxx: Object.fromEntries(
    Object.entries(contracts.flags).map(([name, value]) => [name, () => value]),
  ),
});
