// Many machines run in UTC, where nobody notices a time that is read in the wrong zone. Here the clocks change, too.
process.env.TZ = 'Europe/Berlin';

const alias = { '^@/(.*)$': '<rootDir>/$1' };
const ignore = ['/node_modules/', '/dist/', '/e2e/', '/.cache/'];

// Pure rules, workflows and the local cloud: plain Node, seconds.
const logic = {
  displayName: 'logic',
  testEnvironment: 'node',
  testMatch: ['<rootDir>/**/*.test.ts'],
  testPathIgnorePatterns: ignore,
  modulePathIgnorePatterns: ['<rootDir>/dist', '<rootDir>/.cache'],
  transform: {
    '^.+\\.(t|j)sx?$': [
      '@swc/jest',
      {
        jsc: {
          parser: { syntax: 'typescript', tsx: true },
          target: 'es2022',
          transform: { react: { runtime: 'automatic' } },
        },
      },
    ],
  },
  transformIgnorePatterns: ['/node_modules/(?!(typed-redux-saga|mqtt|aedes)/)'],
  moduleNameMapper: { ...alias, '^react-native$': 'react-native-web' },
  setupFiles: ['<rootDir>/test/setupLogic.ts'],
};

// Gestures run on the phone's animation thread, which is missing here.
const gestures = {
  '/installUIRuntimeBindings$':
    '<rootDir>/node_modules/react-native-gesture-handler/src/handlers/gestures/installUIRuntimeBindings.web.ts',
};

const onPhones = '\\.phone\\.test\\.tsx$';

// Screens and components, drawn by the toolkit's own test renderer.
const screens = {
  displayName: 'screens',
  preset: 'jest-expo',
  // Timers that outlive a file still read its globals; each process ends before these weigh anything.
  testEnvironmentOptions: { globalsCleanup: 'off' },
  testMatch: ['<rootDir>/**/*.test.tsx'],
  testPathIgnorePatterns: [...ignore, onPhones],
  modulePathIgnorePatterns: ['<rootDir>/dist', '<rootDir>/.cache'],
  resolver: '<rootDir>/test/resolver.js',
  // The toolkit's preset prefers .native files, but phone services need their plain form here.
  moduleNameMapper: {
    '^@/core/phone/([^.]+)$': ['<rootDir>/core/phone/$1.ts', '<rootDir>/core/phone/$1.tsx'],
    '/VTModal/VTModal$': '<rootDir>/components/kit/VTModal/VTModal.tsx',
    ...gestures,
    ...alias,
  },
  setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/test/setupScreens.ts'],
  setupFilesAfterEnv: ['<rootDir>/test/patience.ts'],
  transformIgnorePatterns: [
    '/node_modules/(?!((jest-)?react-native[^/]*|@react-native[^/]*|expo[^/]*|@expo(nent)?/.*|@expo-google-fonts/.*|react-navigation|@react-navigation/.*|react-native-svg|@gorhom|@shopify|@bugsnag|react-redux|redux|typed-redux-saga|mqtt|uuid)(/|$))',
  ],
};

// The app as each kind of phone runs it: its own files and branches, with stand-ins only for what a phone brings.
const phone = platform => ({
  ...screens,
  displayName: platform,
  preset: `jest-expo/${platform}`,
  testMatch: ['<rootDir>/**/*.phone.test.tsx'],
  testPathIgnorePatterns: ignore,
  resolver: 'react-native-reanimated/jest/resolver.js',
  // Its sources, which phones take too: the built form can't be animated here.
  moduleNameMapper: {
    ...gestures,
    ...alias,
    '^@gorhom/bottom-sheet$': '<rootDir>/node_modules/@gorhom/bottom-sheet/src',
  },
  setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/test/setupPhone.ts'],
});

// Busy machines are slow: a limit is there to end what hangs, not to measure.
module.exports = {
  projects: [logic, screens, phone('android'), phone('ios')],
  globalSetup: '<rootDir>/test/needWritten.js',
  cacheDirectory: '<rootDir>/.cache/jest',
  testTimeout: 60_000,
};
