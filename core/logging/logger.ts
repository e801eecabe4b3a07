// The app's own diagnostic log: every line goes to the console as the build allows, and to the log
// files while one of the two switches is on.
import { IS_TEST_ENABLED, LOG_LEVEL } from '@/core/config/constants';
import { LogLevels } from '@/core/config/enums';
import { keyAutoLogToFileEnabled, keyLogToFileEnabled } from '@/core/config/storageKeys';
import sessionStore from '@/core/utils/sessionStore';
import { formatDate } from '@/core/utils/formatDate';
import { appendToLogFile, listLogFiles, removeLogFiles } from './loggerFiles';
import { formatLine, toText } from './loggerText';

type Level = 'error' | 'warn' | 'info' | 'debug';

const levels: Record<Level, { number: LogLevels; colour: string }> = {
  error: { number: LogLevels.ERROR, colour: '\u001b[91m' },
  warn: { number: LogLevels.WARN, colour: '\u001b[93m' },
  info: { number: LogLevels.INFO, colour: '\u001b[94m' },
  debug: { number: LogLevels.DEBUG, colour: '\u001b[0m' },
};
const colourEnd = '\u001b[0m';

/** The platform's own console: the app's calls are led here, and must not be led in a circle. */
const platform: Record<Level, (line: string) => void> = {
  error: console.error.bind(console),
  warn: console.warn.bind(console),
  info: console.info.bind(console),
  debug: console.debug.bind(console),
};

// Developers and testers must see what the shipped app keeps quiet about.
const consoleLevel = __DEV__ || IS_TEST_ENABLED ? LogLevels.ALL : LOG_LEVEL;

const isWrittenToFile = (): boolean =>
  sessionStore.getItem(keyLogToFileEnabled) === true || sessionStore.getItem(keyAutoLogToFileEnabled) === true;

const print = (level: Level, line: string): void => {
  setTimeout(() => platform[level](`${levels[level].colour}${level.toUpperCase()} : ${line}${colourEnd}`), 0);
};

export const writeLogsToFile = (level: Level, line: string): void =>
  appendToLogFile(`${levels[level].colour}${line}${colourEnd}`, failure =>
    platform.warn(`Log file not written: ${toText(failure)}`),
  );

const log = (level: Level, message: string, values: readonly unknown[]): void => {
  const isPrinted = levels[level].number <= consoleLevel;
  const isWritten = isWrittenToFile();
  // Formatting costs far more than the check, and most lines go nowhere.
  if (!isPrinted && !isWritten) return;
  const line = `${formatDate(Date.now(), 'DD-MMM-YYYY HH:mm:ss.SSS')} | ${formatLine(message, values)}`;
  if (isPrinted) print(level, line);
  if (isWritten) writeLogsToFile(level, line);
};

export const debug = (message: string, ...values: unknown[]): void => log('debug', message, values);
export const info = (message: string, ...values: unknown[]): void => log('info', message, values);
export const warn = (message: string, ...values: unknown[]): void => log('warn', message, values);
export const error = (message: string, ...values: unknown[]): void => log('error', message, values);

/** From now on the app's console calls of these four levels are log lines. */
export const routeConsoleToLogger = (): void => {
  for (const level of Object.keys(levels) as Level[]) {
    console[level] = (first?: unknown, ...values: unknown[]) =>
      log(level, typeof first === 'string' ? first : '%s', typeof first === 'string' ? values : [first, ...values]);
  }
};

/** The current log file, "" when there is none. */
export async function getLogFilePath(): Promise<string> {
  try {
    const paths = await listLogFiles();
    debug(JSON.stringify(paths));
    return paths[0] ?? '';
  } catch (failure) {
    error(`Error in getting Log File Path: ${toText(failure)}`);
    return '';
  }
}

export async function deleteAllLogFiles(): Promise<void> {
  try {
    await removeLogFiles();
    info('Deleted all Log files');
  } catch (failure) {
    error(`Error in deleting all Log Files: ${toText(failure)}`);
  }
}
