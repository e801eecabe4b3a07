// How the app is built for Android, iOS and the browser.
const { existsSync } = require('node:fs');
const { version } = require('./package.json');

// Written by a deployment's build; without it the app talks to a local cloud.
const settings = existsSync('./.env.json') ? require('./.env.json') : {};
const portalHost = settings.BASE_PATH ? new URL(settings.BASE_PATH).host : undefined;
const isLocal = !settings.BASE_PATH || settings.BASE_PATH.startsWith('http:');

// Stores refuse an upload whose number isn't higher than the last one's.
const build = process.env.BUILD_NUMBER;

// Push messages need the project files of the push service, which belong to a deployment too.
const pushFiles = { android: './google-services.json', ios: './GoogleService-Info.plist' };
const hasPush = existsSync(pushFiles.android) && existsSync(pushFiles.ios);

const reasons = {
  bluetooth: 'Finds and connects to your sensors, to set them up and to show their readings live.',
  camera: 'Takes photos of your machines and sensors.',
  photos: 'Adds photos from your gallery, and saves pictures to it.',
  location: 'Records where a sensor is installed, and finds sensors nearby.',
  motion: 'Turns charts with your phone.',
};

const ios = {
  bundleIdentifier: 'ai.veltrane.portal',
  ...(build && { buildNumber: build }),
  supportsTablet: true,
  // Without it the system ignores that charts turn the screen.
  requireFullScreen: true,
  ...(portalHost && { associatedDomains: [`applinks:${portalHost}`] }),
  // Signing for the store turns "development" into "production".
  ...(hasPush && { googleServicesFile: pushFiles.ios, entitlements: { 'aps-environment': 'development' } }),
  infoPlist: {
    NSBluetoothAlwaysUsageDescription: reasons.bluetooth,
    NSCameraUsageDescription: reasons.camera,
    NSPhotoLibraryUsageDescription: reasons.photos,
    NSPhotoLibraryAddUsageDescription: reasons.photos,
    NSLocationWhenInUseUsageDescription: reasons.location,
    NSMotionUsageDescription: reasons.motion,
    UIBackgroundModes: ['remote-notification'],
    // Saved documents lie in the app's own folder, which the system's file browser shows only so.
    UIFileSharingEnabled: true,
    LSSupportsOpeningDocumentsInPlace: true,
    ITSAppUsesNonExemptEncryption: false,
    ...(isLocal && { NSAppTransportSecurity: { NSAllowsLocalNetworking: true } }),
  },
};

const portalLinks = {
  action: 'VIEW',
  autoVerify: true,
  data: [{ scheme: 'https', host: portalHost }],
  category: ['BROWSABLE', 'DEFAULT'],
};

const android = {
  package: 'ai.veltrane.portal',
  ...(build && { versionCode: Number(build) }),
  adaptiveIcon: { foregroundImage: './assets/app/adaptive.png', backgroundColor: '#21436c' },
  permissions: [
    'ACCESS_COARSE_LOCATION',
    'ACCESS_FINE_LOCATION',
    'ACCESS_NETWORK_STATE',
    'BLUETOOTH_CONNECT',
    'BLUETOOTH_SCAN',
    'CAMERA',
    'POST_NOTIFICATIONS',
    'VIBRATE',
  ],
  // Libraries ask for more than photos, notices and turning charts need; stores refuse apps that do.
  blockedPermissions: [
    'ACCESS_NOTIFICATION_POLICY',
    'ACTIVITY_RECOGNITION',
    'FOREGROUND_SERVICE',
    'READ_MEDIA_AUDIO',
    'READ_MEDIA_IMAGES',
    'READ_MEDIA_VIDEO',
    'READ_MEDIA_VISUAL_USER_SELECTED',
    'RECEIVE_BOOT_COMPLETED',
    'RECORD_AUDIO',
    'SCHEDULE_EXACT_ALARM',
    'SYSTEM_ALERT_WINDOW',
  ].map(name => `android.permission.${name}`),
  ...(portalHost && { intentFilters: [portalLinks] }),
  ...(hasPush && { googleServicesFile: pushFiles.android }),
};

const plugins = [
  ['expo-splash-screen', { image: './assets/app/splash.png', imageWidth: 360, backgroundColor: '#F6F6F6' }],
  [
    'expo-build-properties',
    {
      // The push service's own code comes in this form only.
      ios: { useFrameworks: 'dynamic' },
      android: {
        usesCleartextTraffic: isLocal,
        // Shortened native code was never tried on a phone, and some libraries look classes up by name.
        enableMinifyInReleaseBuilds: false,
      },
    },
  ],
  ['react-native-ble-plx', { isBackgroundEnabled: false, bluetoothAlwaysPermission: reasons.bluetooth }],
  [
    'expo-location',
    {
      locationWhenInUsePermission: reasons.location,
      locationAlwaysPermission: false,
      locationAlwaysAndWhenInUsePermission: false,
      // Nobody is asked for more than the usual right.
      locationFullAccuracyPermission: false,
    },
  ],
  [
    'expo-image-picker',
    { photosPermission: reasons.photos, cameraPermission: reasons.camera, microphonePermission: false },
  ],
  [
    'expo-media-library',
    { photosPermission: reasons.photos, savePhotosPermission: reasons.photos, granularPermissions: [] },
  ],
  // Android's map ends the app without a key; iOS brings a map of its own.
  ...(settings.MAPS_API_KEY ? [['react-native-maps', { androidGoogleMapsApiKey: settings.MAPS_API_KEY }]] : []),
  ['expo-sensors', { motionPermission: reasons.motion }],
  ['expo-secure-store', { faceIDPermission: false }],
  'expo-font',
  'expo-mail-composer',
  'expo-screen-orientation',
  'expo-sharing',
  'expo-sqlite',
  'expo-web-browser',
  ...(settings.CRASH_REPORT_KEY
    ? [['./modules/crash-reports/plugin', { apiKey: settings.CRASH_REPORT_KEY, address: settings.CRASH_REPORT_URL }]]
    : []),
  ...(hasPush ? ['@react-native-firebase/app', '@react-native-firebase/messaging'] : []),
];

module.exports = {
  expo: {
    name: 'Veltrane Cloud Portal',
    slug: 'veltrane',
    version,
    scheme: 'zidurudevadedidiruv',
    // Phones are held upright by the app itself, because tablets may turn.
    orientation: 'default',
    userInterfaceStyle: 'light',
    icon: './assets/app/icon.png',
    platforms: ['ios', 'android', 'web'],
    web: { bundler: 'metro', output: 'single', favicon: './assets/app/favicon.png' },
    ios,
    android,
    plugins,
  },
};
