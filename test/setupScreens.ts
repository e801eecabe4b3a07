// Stand-ins for the few libraries that need a real phone to be imported.
import { quieten } from './quietConsole';

quieten('debug', 'info');
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'));
jest.mock('@gorhom/bottom-sheet', () => ({ __esModule: true, ...require('@gorhom/bottom-sheet/mock') }));
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const size = { x: 0, y: 0, width: 400, height: 900 };
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: () => size,
    measureFirstChildLayout: () => size,
    measureItemLayout: () => ({ ...size, height: 100 }),
  };
});
// Its native half exists in built apps only.
jest.mock('react-native-pdf', () => 'Pdf');
// Screen tests have no live data, and loading this library would fail because it expects a browser.
jest.mock('mqtt', () => ({ __esModule: true, default: { connect: jest.fn() } }));
// Icons count as loaded: otherwise each one would be drawn again after the test has looked.
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), isLoaded: () => true }));
