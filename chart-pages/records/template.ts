// Label patterns of the option records: markup around places such as {point.name} or {y:.1f}.
import { figureText } from '../format/numbers';
import { textOf } from '../format/text';

const placeholder = /\{([\w.]+)(?::\.(\w*)f)?\}/g;

const written = (value: unknown, decimals: string | undefined): string => {
  if (typeof value !== 'number') return textOf(value);
  // The number of decimals may be missing in a pattern, which then holds a word such as "undefined".
  return decimals && /^\d+$/.test(decimals) ? value.toFixed(Number(decimals)) : figureText(value);
};

/** The pattern's text, line by line, without its markup. */
export const fillTemplate = (pattern: string, values: Record<string, unknown>): string =>
  pattern
    .replace(/<\/?br\s*\/?>/gi, '\n')
    .replace(/<[^>]*>/g, '')
    .replace(placeholder, (_whole, name: string, decimals?: string) => written(values[name], decimals))
    .split('\n')
    .map(line => line.trim())
    .filter(line => line !== '')
    .join('\n')
    .replace(/\n:\n?/g, ': ')
    // A number keeps its unit where a label is broken into lines.
    .replace(/(\d) %/g, '$1\u00a0%');
