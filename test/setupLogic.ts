// Runs before each test file of plain Node: what the phone's runtime has and Node lacks.
import { quieten } from './quietConsole';

(globalThis as { __DEV__?: boolean }).__DEV__ = true;
quieten('debug', 'info', 'warn', 'error');

// Only a browser can open pages, and plain Node can't even load the library.
jest.mock('expo-web-browser', () => ({
  openAuthSessionAsync: jest.fn(),
  openBrowserAsync: jest.fn(),
  dismissAuthSession: jest.fn(),
}));
