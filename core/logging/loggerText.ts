// Turns what is logged into one line, without anything secret: log files are mailed and uploaded.
import { describeError } from './describeError';
import { hidden, isSecretName, withoutSecrets } from './secrets';

const toJson = (value: object): string => {
  const seen = new WeakSet();
  const readable = (key: string, item: unknown): unknown => {
    if (isSecretName(key) && item != null && typeof item !== 'boolean') return hidden;
    if (typeof item === 'bigint') return String(item);
    if (typeof item !== 'object' || item === null) return item;
    if (seen.has(item)) return '[again]';
    seen.add(item);
    return item instanceof Error ? describeError(item) : item;
  };
  // A value may refuse to be read; a log line must not fail for that.
  try {
    return JSON.stringify(value, readable);
  } catch {
    return '[unreadable]';
  }
};

export const toText = (value: unknown): string => {
  if (value instanceof Error) {
    const { name, message, status } = describeError(value);
    return `${name}: ${message}${status === undefined ? '' : ` (${status})`}`;
  }
  return typeof value === 'object' && value !== null ? toJson(value) : String(value);
};

/** Placeholders of the message take the following values; what remains is added behind blanks. */
export const formatLine = (message: string, values: readonly unknown[]): string => {
  const left = [...values];
  const filled = message.replace(/%[sdifjoOc%]/g, mark => {
    if (mark === '%%') return '%';
    if (left.length === 0) return mark;
    const value = left.shift();
    // Styles of the browser's console mean nothing in a file.
    return mark === '%c' ? '' : toText(value);
  });
  return withoutSecrets([filled, ...left.map(toText)].join(' '));
};
