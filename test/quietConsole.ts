// The app logs a lot. SHOW_LOGS=1 lets a test run print it.
type Level = 'debug' | 'info' | 'warn' | 'error';

export const quieten = (...levels: Level[]): void => {
  if (process.env.SHOW_LOGS) return;
  for (const level of levels) console[level] = () => undefined;
};
