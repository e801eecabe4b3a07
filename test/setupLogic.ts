// Runs before each test file of plain Node: what the phone's runtime has and Node lacks.
import { quieten } from './quietConsole';

(globalThis as { __DEV__?: boolean }).__DEV__ = true;
quieten('debug', 'info', 'warn', 'error');
