// Runs before each test file of plain Node: what the phone's runtime has and Node lacks.
import { quieten } from './quietConsole';

(globalThis as { __DEV__?: boolean }).__DEV__ = true;
quieten('debug', 'info', 'warn', 'error');

// Phones write times in their own language. The tests read English, whatever the language of the machine.
type Asked = ConstructorParameters<typeof Intl.DateTimeFormat>;
Intl.DateTimeFormat = new Proxy(Intl.DateTimeFormat, {
  construct: (Format, [language = 'en-US', options]: Asked) => new Format(language, options),
  apply: (Format, _, [language = 'en-US', options]: Asked) => new Format(language, options),
});

// Only a browser can open pages, and plain Node can't even load the library.
jest.mock('expo-web-browser', () => ({
  openAuthSessionAsync: jest.fn(),
  openBrowserAsync: jest.fn(),
  dismissAuthSession: jest.fn(),
}));
